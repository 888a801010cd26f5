using static Quorel.CTownBuildingCategoryData;
using static Quorel.DefineResource;

namespace Quorel;

/// <summary>
/// Places the characters who stand in the town, in a villager's house or in a friend's home, knows what they have on their
/// minds, and leads them all when something happens. Each scene has a manager of its own; who stands where outlives it, so
/// that the player finds the same people when he comes back.
/// </summary>
public sealed partial class TownCharacterManager
{
    /// <summary>The effect of a surprise.</summary>
    public const string EXCLAMATION = PATH_EFFECT + "eff_000_00200_000";

    private const string SHADOW = PATH_PREFAB_COMMON + "CharacterShadow";

    /// <summary>The next visit to the town finds other people there.</summary>
    public static bool mIsChangeVillager;

    /// <summary>Who stands where in the town, and who was met in which house, in the order in which they came.</summary>
    private static readonly Dictionary<int, SetCharacterInfo> mCharacterSetAnchor = [], mCharacterHouseSet = [];

    /// <summary>Sites whose people have had the chance to think of new wishes.</summary>
    private static readonly List<int> mListHomeRecheck = [];

    private readonly PlayerDataManager mPlayerData = PlayerManager.GetPlayerDataManager()!;
    private readonly Dictionary<int, TownCharacterController> mDictionaryCharacter = [];
    private AnchorGroup[] mGroups = [];
    private SceneObject? mTransformGround;
    private bool mIsOpenLeftTree, mIsOpenRightTree;

    /// <summary>The town's progress, a value of <see cref="CTownProgressEnum.TOWN_PROGRESS"/>.</summary>
    public delegate int GetTownProgressDelegate();

    /// <summary>Whether the building of a site stands and is in use.</summary>
    public delegate bool CheckBuildingActiveDelegate(int building_anchor_id);

    /// <summary>Forgets who stands where: for the title and the world map, after which the town has other people.</summary>
    public static void ClearHomeInfoRecheck()
    {
        mListHomeRecheck.Clear();
        mCharacterSetAnchor.Clear();
        mCharacterHouseSet.Clear();
        mDictionaryCharacterInFloor.Clear();
        InitializeEventParam();
        NextRelocationQuestEnable();
    }

    /// <summary>Asks for everything that the town's characters need, after it has decided who they are.</summary>
    public void LoadResource(GetTownProgressDelegate get_town_progress_delegate)
    {
        mPlayerData.CheckRemoveCharacter();
        int progress = get_town_progress_delegate();
        mVillagerMax = CTownProgressEnum.GetData(progress).mVillagerMax;
        mIsOpenRightTree = progress is 1 or 2;
        mIsOpenLeftTree = progress is 2;
        RemoveDisableCharacterHouse();
        if (mIsChangeVillager)
        {
            LoadCharacter();
        }
        else
        {
            foreach (int id in mCharacterSetAnchor.Keys) LoadCharacterAction(id);
            LoadPastMerchantCharacter();
            LoadWorkingDwarf();
        }
        LoadCommonResource();
    }

    /// <summary>Places the characters in the town.</summary>
    public void Initialize(SceneObject ground_transform, CheckBuildingActiveDelegate check_building_active_delegate)
    {
        mTransformGround = ground_transform;
        mGroups = AnchorGroup.Of(ground_transform, mIsOpenLeftTree, mIsOpenRightTree);
        foreach (var shop in (ReadOnlySpan<BUILDING_CATEGORY>)
            [BUILDING_CATEGORY.SHOP, BUILDING_CATEGORY.LOTTERY, BUILDING_CATEGORY.PAINT])
        {
            int site = CTownBuildingCategoryData.GetData((int)shop).mBuildingAnchorId;
            if (check_building_active_delegate(site) && SiteOf(site) is { } place) mShops.Add(place.Position);
        }
        mPlayerData.EndDawrfEventWait();
        if (mIsChangeVillager) mCharacterSetAnchor.Clear();
        else SetPastCharacter();
        SetupCharacter();
        AddVillagerList();
        ResetLovelityPresent();
        if (!mIsChangeVillager)
        {
            InitializeEventParam();
            return;
        }
        mIsChangeVillager = false;
        foreach (int site in CTownBuildingAnchorData.mTownBuildingAnchorDataStructDic.Keys)
        {
            if (!mListHomeRecheck.Contains(site)) mListHomeRecheck.Add(site);
        }
    }

    /// <summary>The object of a character; none for who isn't here.</summary>
    public SceneObject? GetAnchorSceneObject(int character_id) => mDictionaryCharacter.GetValueOrDefault(character_id)?.Object;

    private static void LoadCharacterAction(int character_id)
    {
        var loader = ResourceLoader.ResourceLoaderCharacter;
        ResourceLoader.Load(loader.GetCharacterModelPath(character_id));
        foreach (var action in TownCharacterController.Actions)
        {
            string? path = loader.GetCharacterActionPathByActionEnum(character_id, (int)action, 0);
            ActionManager.Load(path, RESOURCE_CATEGORY.TEMP_OLD);
        }
    }

    private static void LoadCommonResource()
    {
        ResourceLoader.Load(SHADOW);
        foreach (string balloon in TownCharacterController.Balloons) ResourceLoader.Load(PATH_PREFAB_UI_MYTOWN + balloon);
        foreach (string effect in (ReadOnlySpan<string>)
            ["00200", "00210", "00220", "00230", "00300", "00400", "00410", "00420", "00500", "00510"])
        {
            EffectResourceManager.Load($"{PATH_EFFECT}eff_000_{effect}_000");
        }
        EffectResourceManager.Load(CEffectDefine.EFFECT_ENUM.CHARACTER_HEART);
        EffectResourceManager.Load(CEffectDefine.EFFECT_ENUM.CHARACTER_WAIWAI);
    }

    /// <summary>Forgets the event that was to come.</summary>
    private static void InitializeEventParam()
    {
        var none = new PlayerEventParameter();
        none.Initialize();
        PlayerManager.GetPlayerDataManager()!.SetEventParam(none);
    }

    /// <summary>Offers the quests that were kept back until people have moved.</summary>
    private static void NextRelocationQuestEnable()
    {
        var quests = PlayerManager.GetPlayerDataManager()!.GetListQuest();
        // One call offers all that have become possible.
        for (int i = 0; i < quests.Count; i++)
        {
            if (quests[i].mStatus != CQuestEnum.QUEST_STATUS.QUEST_COMPLETE) continue;
            int timing = CQuestData.GetData(quests[i].mQuestId).mNextQuestEnableTiming;
            if (timing != (int)CQuestEnum.NEXT_QUEST_ENABLE_TIMING.RELOCATION) continue;
            quests[i].NextQuestEnable();
            return;
        }
    }

    /// <summary>The node of the ground on which a site's building stands.</summary>
    private SceneObject? SiteOf(int building_anchor_id)
    {
        int resource = CTownBuildingAnchorData.GetData(building_anchor_id).mBuildingAnchorResourceId;
        return mTransformGround?.Find(CTownBuildingAnchorResourceData.GetData(resource).mBuildingAnchorName);
    }
}
