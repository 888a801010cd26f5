/*
 * Turns two lists of names into files, each a path paired with the store that the file fills. Both
 * lists are built once, by the static initialisers: List splits the names, finds each table's
 * class by reflection and passes it to the constructor, which asks TableStore for the store.
 * Nothing is read here; rows come only when a store's Setup is called with the asset. One name
 * serves for both the path and the class, so renaming either means renaming the other.
 */
namespace Quorel;

/// <summary>A table's file among the assets. The lists name every table that is set up at start-up, in that order.</summary>
public sealed class TableFile
{
    /// <summary>
    /// A word with a colon at its end opens a folder, which holds for the words after it until the
    /// next such word; line breaks and indentation mean nothing. Under Common, MapData gives the
    /// path Binary/Common/MapData and the class Quorel.CMapData. A new table goes behind its
    /// folder's word, without the C of its class. The folder shapes only the path and plays no part
    /// in finding the class.
    /// </summary>
    private const string DataTables =
        """
        Scene: SceneData
        Common: CommonModelResourceData MapData MapCategoryData ResourcePathData MessageTextTagEnum LinkUrl
            LetterSizeData
        Player: PlayerLevelData
        Effect: EffectResourceData EffectColorData EffectDefine
        Character: CharacterData CharacterDefine CharacterSpeciesEnum CharacterSpeciesRoomLayoutData
            PlayerActionEnum CharacterTypeEnum CharacterActionEnum CharacterMotionResourceData
            CharacterActionTimeData CharacterProfileReleaseData CharacterLocate CharacterLocatePlacementTypeEnum
            CharacterLocateMoveTypeEnum CharacterLovelityData CharacterLovelityRewardData
            CharacterLovelityBehaviorData CharacterReturnGiftData VillagersSkillData CharacterTalkData
            CharacterFriendGiftData
        Monster: MonsterData MonsterSpeciesData MonsterSubSpeciesData MonsterActionEnum
            MonsterMotionResourceData MonsterActionTimeData MonsterItemData MonsterGenerateData
        World: WorldLandData WorldLandResourceData WorldSelectionAreaIconColorEnum
        Field: FieldData FieldStageEventData FieldEventResourceData FieldBgResourceData FieldTreeData
            FieldTreeMotionResourceData FieldTreeActionEnum FieldTreeActionTimeData FieldTreeSpeciesData
            FieldTreeSubSpeciesData FieldTreeItemData FieldTreasurePointData FieldTreasureBoxData
            FieldManaPointData FieldObstacleResourceData FieldStageData FieldStageLayoutData FieldStageItemData
            FieldStageDifficultyData FieldMissionData FieldDicePointMinigame01Data FieldStageMinigameData
            FieldStageMinigameEnum FieldMinigameRankPrizeData FieldMinigame01RemarkConditionEnum
            FieldMinigame01RankEnum
        Town: TownData TownProgressEnum TownResourceData TownBuildingData TownBuildingResourceData
            TownBuildingAnchorData TownBuildingAnchorResourceData TownBuildingCategoryData TownBuildingLevelData
            TownBuildingSpeciesData
        Home: HomeData HomeRoomResourceData HomeRoomCameraRangeData
        Sanctuary: SanctuaryFarmMessageEnum SanctuaryMineMessageEnum
        Item: ItemData ItemResourceData ItemDefine ItemCategoryData ItemGrowthData ItemTabCategoryData
            ItemTreasureTradeData
        LoginBonus: LoginBonusTypeEnum LoginBonusData LoginBonusItemData
        Recipe: RecipeData RecipeResourceData RecipeCategoryData RecipeSpiritData
        LayoutObject: LayoutObjectData LayoutObjectGimmickData LayoutObjectCategoryData LayoutObjectSeriesData
            LayoutObjectResourceData LayoutObjectTabCategoryData LayoutObjectColorCategoryData
        SortFilter: FurnitureShopFilterCategoryData FurnitureShopSortCategoryData ItemShopFilterCategoryData
            ItemShopSortCategoryData QuestListFilterCategoryData QuestListSortCategoryData
            RecipeFilterCategoryData RecipeSortCategoryData SpiritFilterCategoryData SpiritSortCategoryData
            VillagerListFilterCategoryData VillagerListSortCategoryData PotatoFilterCategoryData
            PotatoSortCategoryData MonsterFilterCategoryData MonsterSortCategoryData FriendListSortCategoryData
        Spirit: SpiritData SpiritResourceData SpiritRankData SpiritExpTypeData SpiritSkillData SpiritLinkData
            ElementData
        SpiritTalk: SpiritTalkData
        Skill: ActiveSkillData ActiveSkillDefine PassiveSkillData MonsterSkillData SkillExtentTypeData
            AddStatusData AddStatusLinkData AddStatusResistanceTypeData SkillActionSkipData
        Sound: SoundBgmResourceData SoundSeResourceData CommonSoundDefine
        Ui: UiCommonAtlasData UiEtcAtlasData
        Quest: QuestData QuestEventData QuestEventDefine QuestCategoryData RequestData
        Lottery: LotteryPrizeList LotteryBallData
        CardCollection: CardCollectionData CardCollectionResourceData
        PictureBook: PictureBookData
        Friend: FriendSkinResourceData
        Tutorial: TutorialData
        Tips: TipsData
        """;

    /// <summary>
    /// Holds no folder word of its own: Texts puts one in front, so ItemNameText becomes
    /// Binary/Text/ItemNameText with the class CItemNameText. A word with a colon in here would
    /// move the names after it to another folder.
    /// </summary>
    private const string TextTables =
        """
        CharacterNameText CharacterSpeciesNameText CharacterLovelityMessageText CharacterLovelityNameText
        CharacterPlofileText CharacterExplainText VillagersSkillNameText CharacterMessageText
        CharacterFieldMessageText MonsterNameText MonsterTribeTypeNameText MonsterDescriptionText
        WorldLandNameText WorldLandDescriptionText WorldEggNameText WorldEggDescriptionText WorldConnectLandText
        FieldNameText FieldStageDifficultyNameText FieldMissionText FieldMinigame01MessageText
        FieldMinigame01RankMessageText FieldMinigameTitleNameText TownNameText TownBuildingNameText
        TownBuildingDescriptionText TownBuildingSpeciesNameText SanctuaryFarmMessageText
        SanctuaryMineMessageText ItemNameText ItemKanaText ItemDescriptionText ItemCategoryNameText
        ItemTabCategoryNameText LoginBonusDescriptionText RecipeNameText RecipeKanaText RecipeDescriptionText
        RecipeCategoryNameText LayoutObjectNameText LayoutObjectKanaText LayoutObjectDescriptionText
        LayoutObjectTabNameText LayoutObjectSeriesNameText LayoutObjectColorTagText FurnitureShopFilterText
        FurnitureShopSortText ItemShopFilterText ItemShopSortText QuestListFilterText QuestListSortText
        RecipeFilterText RecipeSortText SpiritFilterText SpiritSortText VillagerListFilterText
        VillagerListSortText PotatoFilterText PotatoSortText MonsterFilterText MonsterSortText SpiritNameText
        SpiritTitleText SpiritAppearText SpiritDuplicateText SpiritDescriptionText SpiritTopMenuText
        SpiritPowerUpText SpiritEvolutionText ElementNameText SpiritTalkTitleText ActiveSkillNameText
        ActiveSkillDescriptionText PassiveSkillNameText PassiveSkillDescriptionText MonsterSkillNameText
        MonsterSkillDescriptionText SkillExtentNameText AddStatusNameText CommonUiText QuestUiText
        QuestOrderUIText RequestMessageText RequestIntroduceMessageText CardNameText PictureBookNameText
        FriendListSortText FriendSkinNameText TutorialText TipsPageText
        """;

    /// <summary>
    /// The class must hold a public nested record, since OfTable drops the first letter of the
    /// class's name, puts an S there and looks for that type: STipsData in CTipsData. Without one
    /// it throws.
    /// </summary>
    private TableFile(string path, Type table)
    {
        Path = path;
        Store = TableStore.OfTable(table);
    }

    /// <summary>The tables that are the same in every language, each folder followed by its tables.</summary>
    public static IReadOnlyList<TableFile> Data { get; } = List(DataTables);

    /// <summary>The texts: one file a language, told apart by what <see cref="BinaryDataSetter"/> puts behind the path.</summary>
    public static IReadOnlyList<TableFile> Texts { get; } = List("Text: " + TextTables);

    public string Path { get; }

    /// <summary>
    /// The same object from which the table's class hands out its rows, as TableStore keeps one for
    /// each type of record. Setting it up or clearing it through this property therefore changes
    /// what code sees through the class.
    /// </summary>
    public TableStore Store { get; }

    private static List<TableFile> List(string names)
    {
        var files = new List<TableFile>();
        // Stays empty until the first folder word. A table named before one would get a path with
        // two slashes in a row, so a list has to start with a folder.
        string folder = "";
        // A null array of separators splits at white space, line breaks included, and the cast
        // tells the compiler which overload is meant. Dropping empty entries keeps the indentation
        // from coming out as names.
        foreach (string word in names.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries))
        {
            // Cutting off the last character makes "Scene:" into "Scene"; such a word adds no
            // file. For the others, the true passed to GetType makes an unknown class throw
            // instead of giving null. As this runs in a static initialiser, one misspelt name
            // makes the whole class unusable, not just its own entry.
            if (word.EndsWith(':')) folder = word[..^1];
            else files.Add(new TableFile($"Binary/{folder}/{word}", typeof(TableFile).Assembly.GetType("Quorel.C" + word, true)!));
        }
        return files;
    }
}
