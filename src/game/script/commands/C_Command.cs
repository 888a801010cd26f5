using static Quorel.DefineScene;

namespace Quorel;

/// <summary>
/// What scripts' special functions do, each method called by a line of <see cref="C_SpFunc1"/>; a file a family.
/// Arguments are whole numbers: lengths, times and speeds in hundredths, angles in degrees, shares in percent. A command finds
/// what it leads in the scene in which its script was started; where that has no such thing, or nobody of the name, it does
/// nothing and answers like an empty stage.
/// </summary>
public sealed partial class C_Command
{
    public const float UNIT_LENGTH = 0.01f, TIME_CORRECT = 0.01f;

    /// <summary>Whether an event plays; otherwise it is a talk or a building scene, among the people of the place.</summary>
    private readonly bool mIsEventScene;

    private readonly PlayerDataManager? mPlayerDataManager;
    private readonly EventUIManager? mUIManager;
    private readonly EventFadeController? mFadeController;
    private readonly EventCameraController? mCameraController;

    // Events have these two ...
    private readonly EventCharacterManager? mCharacterManager;
    private readonly EventBgManager? mBgManager;

    // ... towns, houses and visits these.
    private readonly AreaCameraController? mAreaCameraController;
    private readonly TownCharacterManager? mTownCharacterManager;
    private readonly CommonTalkEventManager? mCommonTalkEventManager;

    public C_Command(ScriptEngine se)
    {
        gScriptEngine = se;
        mPlayerDataManager = PlayerManager.GetPlayerDataManager();
        mFadeController = Find<EventFadeController>("EventFadeController");
        mIsEventScene = SceneStateManager.GetSceneLevel() == SCENE.EVENT;
        if (mIsEventScene)
        {
            mUIManager = Find<EventUIManager>("EventUIManager");
            mCharacterManager = Find<EventCharacterManager>("EventCharacterManager");
            mCameraController = Find<EventCameraController>("EventCameraController");
            mBgManager = Find<EventBgManager>("EventBgManager");
            mFadeController?.StartEvent();
            return;
        }
        mUIManager = Scene.Find("EventUIManager")?.GetOrAdd<EventUIManager>();
        mUIManager?.LoadResource();
        mCameraController = Find<EventCameraController>("Main Camera");
        mAreaCameraController = Find<AreaCameraController>("Main Camera");
        (mCommonTalkEventManager, mTownCharacterManager) = SceneStateManager.GetSceneLevel() switch
        {
            SCENE.MYTOWN when Find<MyTownManager>("MyTownManager") is { } town =>
                (town.GetCommonTalkEventManager(), town.GetTownCharacterManager()),
            SCENE.VILLAGER when Find<VillagerManager>("VillagerManager") is { } house =>
                (house.GetCommonTalkEventManager(), house.GetTownCharacterManager()),
            SCENE.VISIT when Find<VisitManager>("VisitManager") is { } home =>
                (home.GetCommonTalkEventManager(), home.GetTownCharacterManager()),
            _ => default((CommonTalkEventManager?, TownCharacterManager?)),
        };
    }

    /// <summary>Whose script plays.</summary>
    public static ScriptEngine? gScriptEngine { get; private set; }

    /// <summary>Who goes by a character's id here, if anybody does.</summary>
    public EventCharacterController? GetEventCharacterController(int characterID)
    {
        var controller = mIsEventScene
            ? mCharacterManager?.GetController(characterID)
            : mTownCharacterManager?.GetAnchorSceneObject(characterID)?.Get<EventCharacterController>();
        if (controller is null) SystemLog.OutputLogError("参照したキャラクターIDが見つかりませんでした");
        return controller;
    }

    private static T? Find<T>(string name) where T : Component => Scene.Find(name)?.Get<T>();

    private static Vector3 Place(long x, long y, long z) => new Vector3(x, y, z) * UNIT_LENGTH;

    private static int Hundredths(float value) => (int)(value / UNIT_LENGTH);

    internal void _debug_str(string str) => SystemLog.OutputLogMessage(str);

    internal void _debug_value(long value) => SystemLog.OutputLogMessage(value.ToString());

    internal int _random(long range) => Dice.Range(0, (int)range);

    /// <summary>Seconds since midnight.</summary>
    internal int _time_get_localtime() => (int)Clock.UtcNow.ToLocalTime().TimeOfDay.TotalSeconds;
}
