/*
 * Runs a quest's event as one scene. LoadStart asks for the event file, its texts, pictures and
 * backdrop data, Loading reports when the requests have ended, LoadEnd hands the loaded data to
 * the EventManager, and Update steps that manager. LoadStart fills mStep and mTextPath and LoadEnd
 * reads them again, so the calls must come in this order. Exit releases the resources and, after a
 * replay, resets the player's event parameter.
 */
using static Quorel.CMapCategoryData;
using static Quorel.DefineEvent;
using static Quorel.DefineResource;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>Loads the pending event of a quest, steps it and cleans up behind it.</summary>
public sealed class EventSceneManager(EventScene root) : SceneBase
{
    /// <summary>The event that follows upon another without a loading window between them.</summary>
    private const int SeamlessQuest = 100101, SeamlessProgress = 20;

    private EventManager mEventManager = null!;
    private CQuestEventData.SQuestEventData mStep;
    private string mTextPath = "";

    public override void Init()
    {
        // LoadStart, LoadEnd and Update all call this manager, so it has to exist before loading
        // begins.
        mEventManager = SceneObject.Create("EventManager", root.Object).Add<EventManager>();
        UIManager.CreateBaseUI();
    }

    public override void LoadStart()
    {
        UIManager.AtlasManager.LoadStart(UI_ATLAS.ICON_CHARACTER);
        UIManager.AtlasManager.LoadStart(UI_ATLAS.ICON_FURNITURE);
        ResourceLoader.ResourceLoaderCharacter.LoadCharacterResources(EventManager.HeroId, RESOURCE_CATEGORY.TEMP);

        var param = PlayerManager.GetPlayerDataManager()!.GetEventParam();
        var quest = CQuestData.GetData(param.mQuestId);
        mStep = EventManager.StepOf(param);
        // LoadEnd fetches the text by this same path, so the path is kept with its modifier
        // instead of being put together twice.
        mTextPath = quest.mTextPath + BinaryDataSetter.GetModifier();
        ResourceLoader.Load(mStep.mEventFile);
        ResourceLoader.Load(mTextPath);
        // A negative map number skips the lookup, and only a field map needs stage data here.
        // LayoutOf follows the link to the next layout once for each floor above the first, so a
        // map with stratum 3 follows it twice.
        if (mStep.mEventBgMap >= 0 && CMapData.GetData(mStep.mEventBgMap) is { mCategory: (int)MAP_CATEGORY.MAP_FIELD } map)
            ResourceLoader.ResourceLoaderStage.LoadFieldStageData(FieldBackdrop.LayoutOf(map));
        if (mStep.mOpenWorld >= 0) UIManager.LoadSpriteEggImage(mStep.mOpenWorld);
        ResourceLoader.Load(EventCharacterManager.ShadowPath);
        UIManager.LoadSpriteCharacterImage(quest.mOffererID);
        UIManager.Load(UI_CALL_DEFINITION.FULLSCREEN_MESSAGE);
        UIManager.Load(UI_CALL_DEFINITION.FULLSCREEN_FILTER);
        UIManager.Load(UI_CALL_DEFINITION.NAME_INPUT);
        mEventManager.LoadResource();
        // LoadEnd asks the same question before it closes the window, so the event parameter must
        // give the same answer both times.
        if (CheckLoadRender()) ResourceLoader.OpenLoadingWindow();
    }

    public override bool Loading() => ResourceLoader.IsEndAll();

    public override void LoadEnd()
    {
        CEventMessageText.Setup(ResourceLoader.GetDataAsTextAsset(mTextPath));
        UIManager.AtlasManager.Setup(UI_ATLAS.ICON_CHARACTER);
        UIManager.AtlasManager.Setup(UI_ATLAS.ICON_FURNITURE);
        if (CheckLoadRender()) ResourceLoader.CloseLoadingWindow();
        mEventManager.Initialize(
            ResourceLoader.GetDataAsTextAsset(mStep.mEventFile), mStep.mEventBgMap, (CQuestEnum.EVENT_ORIGIN)mStep.mEventBgMapOrigin);
    }

    public override void Update()
    {
        // What a button has taken doesn't reach the event.
        if (UIManager.TryButtonDown()) UIManager.SetButtonDown(false);
        else mEventManager.Execute();
    }

    public override void Exit()
    {
        UIManager.AtlasManager.Release();
        ResourceLoader.CheckOldTempResource();
        ResourceLoader.ReleaseByCategory(RESOURCE_CATEGORY.TEMP_RELEASE);
        ActionManager.ReleaseByCategory(RESOURCE_CATEGORY.TEMP_OLD);
        EffectResourceManager.ReleaseByCategory(RESOURCE_CATEGORY.EFFECT);
        // CleanUpManager closes the windows that are still open, those of messages and choices among them.
        UIManager.CleanUpManager();
        EffectManager.ReleaseAll();
        CEventMessageText.Clear();
        SoundManager.ChangeBGMVolume(1, 0);
        SoundManager.StopAllSE();

        var player = PlayerManager.GetPlayerDataManager()!;
        var param = player.GetEventParam();
        // Only a replay has its parameter reset and stored back; in other modes this method leaves
        // it as it is.
        if (param.mMode != MODE.REPLAY) return;
        param.Initialize();
        player.SetEventParam(param);
    }

    /// <summary>Whether the loading window shows while this event loads.</summary>
    private static bool CheckLoadRender() => PlayerManager.GetPlayerDataManager()!.GetEventParam()
        is not { mMode: MODE.REAL, mQuestId: SeamlessQuest, mQuestProgress: SeamlessProgress };
}
