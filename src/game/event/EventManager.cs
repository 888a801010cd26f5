using static Quorel.CQuestEnum;
using static Quorel.DefineEvent;

namespace Quorel;

/// <summary>
/// Plays an event: makes everything that scripts lead, each under the name by which commands find it, and steps the script. What
/// comes of the event is in the other half of this class.
/// </summary>
public sealed partial class EventManager : Component
{
    private const uint StackSize = 128;

    private readonly ScriptEngine mScriptEngine = new();
    private PlayerDataManager mPlayerDataManager = null!;
    private EventUIManager mUIManager = null!;
    private EventFadeController mFadeController = null!;
    private EventBgManager mBgManager = null!;
    private bool mIsScriptExecute;

    public static int HeroId => CCharacterDefine.GetData((int)CCharacterDefine.CHARACTER_ENUM.HERO).mCharacterId;

    /// <summary>The step of the quest that an event belongs to. One that is missing has no script and so ends at once.</summary>
    public static CQuestEventData.SQuestEventData StepOf(in PlayerEventParameter param)
    {
        var steps = CQuestEventData.GetData(CQuestData.GetData(param.mQuestId).mEventId);
        if (steps is not null && steps.m_data.TryGetValue(param.mQuestProgress, out var step)) return step;
        SystemLog.OutputLogError($"Quest {param.mQuestId} has no event at progress {param.mQuestProgress}.");
        return new() { mEventBgMap = -1, mOpenWorld = -1, mTargetItem = -1 };
    }

    public void LoadResource()
    {
        mUIManager = Make<EventUIManager>();
        mUIManager.LoadResource();
        mUIManager.SetAddItemDelegate(EventEndPlayerReflection);
    }

    /// <param name="script">Without one the event ends at once.</param>
    /// <param name="bg_id">The map of the place where it plays; -1 for none.</param>
    public void Initialize(TextAsset? script, int bg_id, EVENT_ORIGIN event_bg_origin)
    {
        mPlayerDataManager = PlayerManager.GetPlayerDataManager()!;
        mPlayerDataManager.SetEventDoDefault(false);
        mFadeController = Make<EventFadeController>();
        mFadeController.Initialize();
        mFadeController.SetRange(0);
        var characters = Make<EventCharacterManager>();
        var camera = Make<EventCameraController>();
        camera.Initialize();
        camera.InitializePosition();
        camera.SetCharacterManager(characters);
        mBgManager = Make<EventBgManager>();
        mBgManager.SetCameraTransformFunc(camera.SetGroundTransform);
        if (bg_id >= 0) mBgManager.LoadBg(bg_id, event_bg_origin);
        characters.AddCharacter(HeroId, bg_id);

        mIsScriptExecute = true;
        mScriptEngine.managerInit(StackSize);
        mScriptEngine.loadScript(script?.Bytes);
        mScriptEngine.initScriptCall();
        if (mPlayerDataManager.GetEventParam().mMode != MODE.REAL) ShowSkipButton();
        camera.CheckCameraProjection(mBgManager.GetBgCategory());
    }

    /// <summary>Called once a frame.</summary>
    public void Execute()
    {
        if (!mIsScriptExecute) return;
        mScriptEngine.updateScript(Clock.FrameTime);
        if (!mScriptEngine.isScriptProcessEnd()) return;
        SystemLog.OutputLogMessage("スクリプト終了.");
        ChangeNextScene();
    }

    private T Make<T>() where T : Component, new() => SceneObject.Create(typeof(T).Name, Object).Add<T>();

    /// <summary>Who has seen an event before needn't see it to the end.</summary>
    private void ShowSkipButton()
    {
        var skip = UIManager.GetButtonSkip();
        if (skip.Find("Controller/Button") is not { } item) return;
        skip.IsActive = true;
        var button = item.GetOrAdd<UIButtonController>();
        button.Initialize();
        button.SetInteractable(true);
        button.SetListenerOnClick(() =>
        {
            button.SetInteractable(false);
            if (mIsScriptExecute) ChangeNextScene();
        });
    }
}
