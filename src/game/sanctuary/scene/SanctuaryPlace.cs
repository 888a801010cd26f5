using static Quorel.CCommonSoundDefine;
using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CCommonUiText;
using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.CEffectDefine;
using static Quorel.CEffectDefine.EFFECT_ENUM;
using static Quorel.CMapCategoryData;
using static Quorel.DefineSanctuary;

namespace Quorel;

/// <summary>What the shrine, the farm and the mine are made of, where they are alike in everything else.</summary>
/// <param name="Template">The place with its three plots and its camera.</param>
/// <param name="Plots">What the plots' objects are called, before their number.</param>
/// <param name="Air">The effect that fills the place.</param>
/// <param name="NoNeed">Says that what grows there has grown, when the player wants to hurry it.</param>
internal sealed record SanctuaryPlace(
    SANCTUARY_DISTRICT District, string Template, string Plots, MAP_CATEGORY Map, EFFECT_ENUM Air, COMMON_UI_TEXT NoNeed)
{
    public static readonly SanctuaryPlace Shrine = new(SANCTUARY_DISTRICT.HOKORA,
        DefineResource.PATH_PREFAB_SANCTUARY_HOKORA + "HokoraSetting", "HokoraFlower", MAP_CATEGORY.MAP_HOKORA, HOKORA,
        UI_TEXT_SANCTUARY_NOT_NEED_TIME_SHORTCUT_HOKORA);

    public static readonly SanctuaryPlace Farm = new(SANCTUARY_DISTRICT.FARM,
        DefineResource.PATH_PREFAB_SANCTUARY_FARM + "FarmSetting", "Hill_", MAP_CATEGORY.MAP_FARM, FARM,
        UI_TEXT_SANCTUARY_NOT_NEED_TIME_SHORTCUT_FARM)
    {
        Garden = new()
        {
            Keeper = CCharacterDefine.CHARACTER_ENUM.FARM,
            Seeds = CItemCategoryData.ITEM_CATEGORY.BUD,
            Empty = FARM_PLANT_EMPTY, Growth = FARM_PLANT_GROWTH, Ripe = FARM_PLANT_COMPLETE,
            Touch = FARM_HARVEST_TOUCH, Got = FARM_HARVEST_GET, Seed = FARM_SEED,
            SoundRipe = COMMON_SE_TAOCHIN_COMPLETE, SoundGive = COMMON_SE_TAOCHIN_GIVE,
            SoundGrow = COMMON_SE_CREATE_TAOCHIN, SoundPull = COMMON_SE_TAOCHIN_HARVEST,
            SeedSeconds = 1.5f,
            GoodHarvest = UI_TEXT_SANCTUARY_GOOD_HARVEST_FARM,
            TutorialSeed = CItemDefine.ITEM_ENUM.TUTORIAL_FARM_001,
            Tutorial = CTutorialData.TUTORIAL_TYPE.TUTORIAL_FARM_01, PagesAfterSleep = 1,
        },
    };

    public static readonly SanctuaryPlace Mine = new(SANCTUARY_DISTRICT.MINE,
        DefineResource.PATH_PREFAB_SANCTUARY_MINE + "MineSetting", "Deposit_", MAP_CATEGORY.MAP_MINE, MINE,
        UI_TEXT_SANCTUARY_NOT_NEED_TIME_SHORTCUT_MINE)
    {
        Garden = new()
        {
            Keeper = CCharacterDefine.CHARACTER_ENUM.MINE,
            Seeds = CItemCategoryData.ITEM_CATEGORY.SEED,
            Empty = MINE_PLANT_EMPTY, Growth = MINE_PLANT_GROWTH, Ripe = MINE_PLANT_COMPLETE,
            Touch = MINE_HARVEST_TOUCH, Got = MINE_HARVEST_GET, Seed = MINE_SEED,
            SoundRipe = COMMON_SE_TEKATE_COMPLETE, SoundGive = COMMON_SE_TEKATE_GIVE,
            SoundGrow = COMMON_SE_CREATE_TEKATE, SoundPull = COMMON_SE_TEKATE_HARVEST,
            SeedSeconds = 1,
            GoodHarvest = UI_TEXT_SANCTUARY_GOOD_HARVEST_MINE,
            TutorialSeed = CItemDefine.ITEM_ENUM.TUTORIAL_MINE_001,
            Tutorial = CTutorialData.TUTORIAL_TYPE.TUTORIAL_MINE_01, PagesAfterSleep = 2,
        },
    };

    /// <summary>What only the farm and the mine have, where a keeper looks after what is planted and pulled out.</summary>
    public Gardening? Garden { get; private init; }

    internal sealed record Gardening
    {
        public required CCharacterDefine.CHARACTER_ENUM Keeper { get; init; }

        /// <summary>What can be planted.</summary>
        public required CItemCategoryData.ITEM_CATEGORY Seeds { get; init; }

        public required EFFECT_ENUM Empty { get; init; }

        public required EFFECT_ENUM Growth { get; init; }

        public required EFFECT_ENUM Ripe { get; init; }

        /// <summary>Somebody begins to pull.</summary>
        public required EFFECT_ENUM Touch { get; init; }

        /// <summary>It has been pulled out.</summary>
        public required EFFECT_ENUM Got { get; init; }

        public required EFFECT_ENUM Seed { get; init; }

        public required COMMON_SOUND_ENUM SoundRipe { get; init; }

        public required COMMON_SOUND_ENUM SoundGive { get; init; }

        public required COMMON_SOUND_ENUM SoundGrow { get; init; }

        public required COMMON_SOUND_ENUM SoundPull { get; init; }

        /// <summary>How long the seed is on its way into the ground.</summary>
        public required float SeedSeconds { get; init; }

        public required COMMON_UI_TEXT GoodHarvest { get; init; }

        /// <summary>What the keeper gives at the first visit.</summary>
        public required CItemDefine.ITEM_ENUM TutorialSeed { get; init; }

        /// <summary>The first page of the tutorial; the others follow it.</summary>
        public required CTutorialData.TUTORIAL_TYPE Tutorial { get; init; }

        /// <summary>How many pages are read between the long sleep and the ripe fruit.</summary>
        public required int PagesAfterSleep { get; init; }
    }
}
