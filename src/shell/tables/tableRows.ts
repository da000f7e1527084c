/** One comparison of a named condition. */
export interface AluCondition {
  /** Joined to what stands before it by "or", else by "and". */
  bLogicOr: boolean;
  /** Name of the value that is checked. */
  key: string;
  /**
   * A key of `OPERATOR_HANDLERS`. Loading drops conditions with any other text.
   */
  operator: string;
  /**
   * A number if the cell begins with one: "7关" becomes 7, "ctcc" stays a text. The kind matters,
   * because "==" doesn't convert.
   */
  value: number | string;
}

interface SoundRow {
  id: number;
  name: string;
  type: number;
  fileName: string;
  /**
   * In a column of type B only the exact text "TRUE" is true; "true" and "1" give false.
   */
  bStopAllEffect: boolean;
  length: number;
  bLoop: boolean;
}

/** A stage with a tip, and with words for its win. */
interface TippedStageRow {
  id: number;
  mapName: string;
  statisId: number;
  type: number;
  tip: string;
  sucText: string;
  bCanSkip: boolean;
}

/** A stage that takes up a level of the main line. */
interface SpecialStageRow extends TippedStageRow {
  normalStageId: number;
  adEventId: string;
}

/** What comes of a piece of the puzzle that meets another. */
interface MergeRow {
  id: number;
  itemId1: number;
  targetItemIds1: number[];
  /**
   * Cells with lists are parsed as JSON, and nothing compares the result with the type given here.
   * A wrongly nested list shows only where it is read.
   */
  targetItemPosArr1: number[][];
  mergeType: number;
  extraClearItemIds: number[];
  mergeAnims1: string[];
  mergeActionTime: number;
  bActionHide1: boolean;
  bActionClearExtra: boolean;
}

/** The other one is changed, too. */
interface PairMergeRow extends MergeRow {
  itemId2: number;
  mergeAnims2: string[];
  bActionHide2: boolean;
}

/**
 * Rows of the configuration tables, field by field as the first two lines of each file in `resources/cfg`
 * have them. An empty number is 0, an empty flag false, an empty list has no entries.
 */
export interface TableRows {
  /**
   * The shape after `processDb`, not that of the file, which has numbered columns such as `key_1`
   * and `operator_1`.
   */
  alu_db: {
    id: string;
    name: string;
    /**
     * At most five, judged strictly from left to right, without "and" binding closer than "or". A
     * or B and C, with A true and the others false, is (true or false) and false, so false. An
     * empty list passes.
     */
    conditions: AluCondition[];
  };
  cop_db: {
    key: string;
    /**
     * Stays a text in `mgrCop`; it becomes a number or a flag only when it is asked for as one.
     */
    defaultValue: string;
    devtestValue: string;
  };
  cop_process_db: {
    /**
     * Key of the composite value that is to be split.
     */
    id: string;
    splitChar: string;
    /**
     * Matched with the parts by position: "3;5" split at ";" gives the first name "3" and the
     * second "5". A third name would get a warning and no value; parts beyond the names are
     * dropped.
     */
    outputFieldNames: string[];
  };
  achievement_db: {
    id: number;
    category: number;
    subCategory: number;
    order: number;
    name: string;
    desc: string;
    descCanReceive: string;
    bNeedTip: boolean;
    rewardItemId: number;
    rewardAmount: number;
    targetType: number;
    data1: number;
    data2: number;
    data3: number;
    data4: number;
    gotoHandleName: string;
    customData: Record<string, unknown>;
  };
  achievement_target_db: {
    id: number;
    calcCountHandlerName: string;
    /**
     * Copied into `cmdHash` once while loading, so a later change to this list doesn't reach the
     * set.
     */
    cmds: string[];
    /** Names of the messages in `cmds`. */
    cmdHash: Set<string>;
  };
  spine_db: {
    id: string;
    name: string;
    jsonFileName: string;
    bPremultipliedAlpha: boolean;
  };
  anim_node_db: {
    id: string;
    name: string;
    prefabFileName: string;
    clipName: string;
    scaleX: number;
    scaleY: number;
    _bDebugLoop: boolean;
  };
  particle_db: {
    id: string;
    name: string;
    customParticleId: number;
    filename: string;
    texturename: string;
    positionType: string;
    bPlayOnce: boolean;
  };
  stage_db: TippedStageRow;
  follow_rewards_db: {
    id: number;
    index: number;
    amount: number;
    itemId: number;
    type: number;
    name: string;
    icon: string;
  };
  ad_event_db: {
    id: string;
    name: string;
    adTag: string;
    aluId: string;
    ratio: number;
    ratioFromCopKey: string;
    cmd: string;
    advId: string;
    type: string;
    code: number;
    nativeType: number;
    displayTime: number;
    cd: number;
    cdFromCopKey: string;
    cdGroup: string;
    bRecordCdWhenTrigger: boolean;
    timeout: number;
    remainCountCopKey: string;
    remainCountItemId: number;
    /**
     * An empty cell gives an empty record, so a field can be read without testing the record
     * first, but its value may be undefined.
     */
    param: Record<string, unknown>;
    wipeItemId: number;
    bPauseSound: boolean;
    gravity: string;
    statisticsSdkEvent: string;
    successCode: number;
    bCanReplaceToNativeInstitial: boolean;
    faildMsgTip: string;
  };
  /**
   * The parser sets only fields that the table lists, so readers of the optional ones must expect
   * undefined as well as an empty value.
   */
  ad_banner_int_ui_db: {
    viewName: string;
    bBannerDoNothing: boolean;
    bannerEventId: string;
    intEventId: string;
    nativeExtraBtnCop: string;
    nativeExtraBtnOffsetY: number;
    /** While this ad can be had the view has no banner. */
    bannerMuteEventId?: string;
    /** 1 puts the view below all dialogs, like a scene. */
    sceneFlag?: number;
  };
  shop_db: {
    id: number;
  };
  shop_template_db: {
    id: number;
    name: string;
    /**
     * Entries of unknown shape: the compiler makes readers narrow each one before use.
     */
    items: unknown[];
  };
  alert_router_db: {
    routerId: number;
    index: number;
    weightFromCopKey: string;
    orderFromCopKey: string;
    cdFromCopKey: string;
    conditionFunctionName: string;
    openViewFunctionName: string;
    bRecordLastAlertTime: boolean;
  };
  item_change_point_event_db: {
    pointEventId: string;
    param1: string;
    desc: string;
  };
  ui_button_click_point_event_db: {
    viewName: string;
    buttonName: string;
    parentViewName: string;
    selfPointEventId: string;
  };
  ui_open_close_point_event_db: {
    viewName: string;
    pointEventId: string;
    followContextFiled1: string;
    followContextFiled2: string;
    followContextFiled3: string;
  };
  random_name_part1_db: {
    word: string;
  };
  random_name_part2_db: {
    word: string;
  };
  /**
   * Holds the rows of `part_db` too, added while loading under their own ids.
   */
  item_template_db: {
    id: number;
    name: string;
    quality: number;
    /**
     * `Const.ITEM_FLAG_PART` marks the items that were made from parts.
     */
    flag: number;
    icon: string;
    desc: string;
    defaultAmount: number;
    autoSellMinAmount: number;
    sellItemId: number;
    sellItemAmount: number;
    buySource: number;
  };
  item_recover_db: {
    id: number;
    name: string;
    maxAmount: number;
    maxAmountRefItemId: number;
    mode: number;
    recoverTime: number;
    recoverAmount: number;
    vipRecoverAmount: number;
    recoverCopValue: string;
  };
  /**
   * Found by two keys: 101 and 0 lead to the same row as `[0]` on the entry for 101 alone.
   */
  guide_db: {
    id: number;
    step: number;
    reportStage1: number;
    reportStage2: number;
    reportStage3: number;
    reportStage4: number;
    bRepeat: boolean;
    bStartStep: boolean;
    startTrigger: unknown[];
    completeTrigger: unknown[];
    cancelTrigger: unknown[];
    maskType: number;
    nodeNames: string[];
    nodeExt: number;
    arrowType: string;
    bFlipArrow: boolean;
    arrowRotate: number;
    tipName: string;
    tipContent: string;
    tipSpineId: string;
    tipOffset: unknown[];
    tipDir: string;
    bTipArrowDisabled: boolean;
    soundId: number;
    maskSoundId: number;
    startMsg: string[];
    endMsg: string[];
    endReportEventId: number;
    endReportEventDesc: string;
    bShowSureBtn: boolean;
  };
  sound_db: SoundRow;
  stage_girl_db: SpecialStageRow;
  stage_monster_db: SpecialStageRow;
  stage_difficulty_db: SpecialStageRow;
  /**
   * Without `adEventId`, so code that takes all the special stages can't count on that field.
   */
  stage_mirror_db: Omit<SpecialStageRow, 'adEventId'>;
  /**
   * A table whose own name is `fileName`, with rows like those of `sound_db`. Its lookup is
   * therefore `get_from_fileName`.
   */
  fileName: SoundRow;
  /**
   * Has neither `tip` nor `bCanSkip`, so these rows don't fit code written for `TippedStageRow`.
   */
  stage_iwanner_db: {
    id: number;
    mapName: string;
    statisId: number;
    type: number;
    sucText: string;
    bUseEnergy: boolean;
  };
  stage_dfinder_db: TippedStageRow & {
    adEventId: string;
    iconTitle: string;
  };
  puzzle_stage_db: {
    id: number;
    mapId: number;
    statisId: number;
    /**
     * An entry is one id or a list of ids, as in [1, [2, 3]], so test with `Array.isArray` before
     * using it as a number.
     */
    itemIds: (number | number[])[];
    itemPosArr: number[][];
    tipItemIds: number[];
    tipItemPosArr: number[][];
    tipItemAngle: number[];
    tipText: string;
    bCanRotate: boolean;
    mergeType: number;
    gameTipText: string;
  };
  puzzle_item_db: {
    id: number;
    resource: string;
    type: number;
    groupId: number;
    defaultAnim: string;
  };
  puzzle_merge_db: PairMergeRow & {
    /**
     * A single id, where `puzzle_no_contact_db` has the list `targetItemIds2`.
     */
    targetItemId2: number;
    bDefaultAction: boolean;
  };
  stage_line_db: {
    id: number;
    mapName: string;
    statisId: number;
    type: number;
    tip: string;
    bCanSkip: boolean;
    rewardPartId: number;
    alertPartInfo: number[][];
    stageIcon: string;
    stageIconLock: string;
  };
  part_db: {
    /**
     * Shares its numbers with the items: if an item already has this id, the part isn't added to
     * them.
     */
    id: number;
    type: number;
    /**
     * Copied into the item together with `desc` and `icon`, so changing the part after loading
     * leaves the item as it was.
     */
    name: string;
    desc: string;
    resources: string;
    icon: string;
    /**
     * Gives the item made from this part a `defaultAmount` of 1, else 0.
     */
    bDefaultOwn: boolean;
    source: number;
  };
  part_type_db: {
    id: number;
    name: string;
    type: number;
    listOrder: number;
    defaultPartId: number;
    guadian: string;
    offset: Record<string, unknown>;
  };
  stage_pfinder_db: TippedStageRow & {
    title: string;
    icon: string;
  };
  puzzle_group_merge_db: MergeRow & {
    groupId: number;
    bDefaultAction: boolean;
    smokeScale: number;
  };
  puzzle_no_contact_db: PairMergeRow & {
    targetItemIds2: number[];
    targetItemPosArr2: number[][];
  };
  stage_word_game_db: TippedStageRow;
  /**
   * Repeats some fields of `MergeRow` without extending it, so a change there has to be made here
   * as well.
   */
  puzzle_rotate_trigger_db: {
    itemId: number;
    rotateCount: number;
    limitTime: number;
    targetItemIds1: number[];
    targetItemPosArr1: number[][];
    targetItemIds2: number[];
    extraClearItemIds: number[];
    triggerAnims: string[];
    triggerActionTime: number;
    bActionHideSelf: boolean;
    bClearSelf: boolean;
    bActionClearExtra: boolean;
  };
  stage_pointline_db: {
    id: number;
    mapName: string;
    mapId: number;
    statisId: number;
    type: number;
    /**
     * A list here, while `icon` in `stage_pfinder_db` is a single text.
     */
    icon: string[];
    lockIcon: string;
    lock: string;
    scale: number;
    rate: number[];
  };
  text_db: {
    key: string;
    /**
     * If empty, `mgrText.get` answers with the key. The texts are copied when `mgrText` loads, so
     * later changes to the row don't show.
     */
    text: string;
  };
}
