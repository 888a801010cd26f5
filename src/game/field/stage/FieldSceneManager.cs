using static Quorel.DefineUI;

namespace Quorel;

/// <summary>
/// Runs one floor of a stage: whoever goes on to the next floor comes into this scene anew. Everything that the floor can need
/// is loaded before it begins, so that play never waits.
/// </summary>
public sealed partial class FieldSceneManager(FieldScene root) : PlaceSceneManager
{
    private FieldGameManager mFieldGameManager = null!;

    /// <summary>There is no board to play on, which is told: the player finds himself back in the world.</summary>
    private bool isRefused;

    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    public override void Init()
    {
        mFieldGameManager = SceneObject.Create("FieldGameManager", root.Object).Add<FieldGameManager>();
        UIManager.CreateBaseUI();
        // This floor and all that follow; a chain that runs in a circle ends where it began.
        var floors = new HashSet<int>();
        for (int floor = Player.GetNextStageLayoutId(); floor >= 0 && floors.Add(floor);)
        {
            if (!CFieldStageLayoutData.mFieldStageLayoutDataStructDic.TryGetValue(floor, out var row)) break;
            ResourceLoader.ResourceLoaderStage.LoadFieldStageData(floor);
            floor = row.mNextStageLayoutId;
        }
    }

    public override void LoadEnd()
    {
        ResourceLoader.CloseLoadingWindow();
        UIManager.AtlasManager.Setup(UI_ATLAS.ICON_CHARACTER);
        UIManager.AtlasManager.Setup(UI_ATLAS.ICON_SPIRIT);
        if (isRefused) UIWindowDialogErrorManager.Tell(TroubleNotice.BrokenPlace, UI_DIALOG_ERROR_MOVE_TYPE.CLOSE);
        else mFieldGameManager.Initialize(CQuestEnum.EVENT_ORIGIN.START_HEX);
    }

    public override void Update()
    {
        base.Update();
        if (isRefused && UIManager.IsClosed(UI_CALL_DEFINITION.DIALOG_WINDOW_ERROR)) SceneStateManager.ChangeScene(DefineScene.SCENE.WORLD);
    }

    public override void Exit()
    {
        GameSystem.SetTimeScale(1);
        base.Exit();
    }

    protected override void Execute()
    {
        if (!isRefused) mFieldGameManager.UpdateGame();
    }
}
