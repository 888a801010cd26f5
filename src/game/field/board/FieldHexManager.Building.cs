using static Quorel.CEffectDefine;
using static Quorel.CQuestEnum;

namespace Quorel;

/// <summary>
/// Builds the board: hexes in rows, what stands on them, and the ground around. The hex on which everything begins, or the
/// scene of an event, comes to lie at the origin.
/// </summary>
public partial class FieldHexManager
{
    /// <summary>From the middle of a hex to that of the next in its row, and from row to row.</summary>
    public const float HexWidth = 1.7f, RowDepth = 1.5f;

    /// <summary>Ground and obstacles lie a little below the hexes.</summary>
    private const float GroundDepth = 0.05f;

    private const int TileSize = 20;

    /// <summary>A chest fills about as much of its pad as a monster does.</summary>
    private const float ChestSize = 1.3f;

    /// <summary>Shadows reach so far beyond the board, on both sides together.</summary>
    private const int ShadowMargin = 14;

    private SceneObject mStageRoot = null!;

    public void CreateStage(EVENT_ORIGIN event_origin)
    {
        mStageRoot = SceneObject.Create($"FieldStage_{mFieldStageId}", Object);
        if (ResourceLoader.GetDataAsSceneObject(DefineResource.PATH_PREFAB_FIELD + "Hex/hex") is not { } template) return;
        var ground = CFieldBgResourceData.GetData(mMapData.mMapParam.mGroundId);
        foreach (var hex_data in mMapData.mListHexData) CreateHex(template, hex_data, ground.mIsSetY ? -GroundDepth : 0);
        if (mListHexController.Count == 0) return;

        SetFlagPlayer(mStartHexId, true);
        if (event_origin is < EVENT_ORIGIN.START_HEX or > EVENT_ORIGIN.GOAL_HEX_05)
        {
            SystemLog.OutputLogError("原点指定が不正です.");
            return;
        }
        var origin = GetHexPosition(
            event_origin == EVENT_ORIGIN.START_HEX ? mStartHexId : mMapData.mArrayDestinationHexId[(int)event_origin - 1]);
        foreach (var hex in mListHexController) hex.Object.LocalPosition -= origin;
        CreateGround(ground);
        UIManager.Make(DefineResource.PATH_PREFAB_UI_FIELD + "UI_Screen_01", "UI_Screen", UIManager.GetMaskPanel(-1));
    }

    /// <summary>Opens the hexes as the layout says, or closes them all.</summary>
    public void SetHexEnable(bool b)
    {
        foreach (var hex in mListHexController)
        {
            hex.SetEnable(b && hex.mHexData.mHexParam.mEnabled);
            hex.SetStateNormal();
        }
    }

    public void CreateEnemyAndTree()
    {
        mEnemyManager = Scene.Find("EnemyManager")?.Get<FieldEnemyManager>();
        var trees = Scene.Find("TreeManager")?.Get<FieldTreeManager>();
        foreach (var hex in mListHexController)
        {
            int id = hex.GetHexId();
            var position = hex.Object.LocalPosition;
            if (hex.mIsEnemy) mEnemyManager?.SetEnemy(id, hex.mHexData.mEnemyId, position);
            if (hex.mIsTree) trees?.SetTree(id, hex.mHexData.mTreeId, hex.mIsTreeMonster, position);
        }
    }

    /// <summary>Sets up the chests, and the treasures of the dice minigame.</summary>
    public void CreateTreasure()
    {
        foreach (var hex in mListHexController)
        {
            if (hex.mIsTreasureBox) CreateTreasureBox(hex);
            if (!hex.IsMinigame01T()) continue;
            hex.mTreasurePointObjectMinigame01 = EffectManager.Play(EFFECT_ENUM.FIELD_TREASURE_POINT_MINIGAME01).Under(hex.Object);
            if (hex.mTreasurePointObjectMinigame01 is { } point) point.Name = "TreasurePoint";
            hex.SetFlagTreasurePointMinigame01(!hex.mIsPlayer);
        }
    }

    /// <summary>Sets up warps, traps and mana.</summary>
    public void CreateGimmick()
    {
        foreach (var hex in mListHexController)
        {
            if (hex.mIsWarp) EffectManager.Play(EFFECT_ENUM.FIELD_WARP_HEX).Under(hex.Object);
            if (hex.mIsPoison) EffectManager.Play(EFFECT_ENUM.FIELD_POISON_HEX).Under(hex.Object);
            if (hex.mIsBurn) EffectManager.Play(EFFECT_ENUM.FIELD_BURN_HEX).Under(hex.Object);
            if (hex.mIsManaPoint) hex.CreateManaPointObject();
        }
    }

    /// <summary>Lets it rain, if it rains before the camera.</summary>
    public void CreateFieldEffect()
    {
        if (mFieldEffectCameraId >= 0 && Camera.Main is { } camera) EffectManager.Play(mFieldEffectCameraId).Under(camera.Object);
    }

    public void PlayStageBgm() =>
        SoundManager.PlayBGM(CFieldStageLayoutData.GetData(mFieldStageLayoutId).mSoundBgmResourceId, 0);

    /// <summary>Tells the camera how far the player may look.</summary>
    public void SetCameraInfo(FieldMainCameraController camera_controller)
    {
        if (mListHexController.Count == 0) return;
        camera_controller.SetLimitPosition(
            GetHexPosition(mMapData.mCameraLimitHexIdLB), GetHexPosition(mMapData.mCameraLimitHexIdRF));
    }

    private void CreateHex(SceneObject template, StageHexData hex_data, float obstacleHeight)
    {
        var hex = Scene.Instantiate(template, mStageRoot);
        int column = hex_data.mHexParam.mHexX, row = hex_data.mHexParam.mHexZ;
        hex.Name = $"Hex{hex_data.mHexParam.mHexId}";
        hex.LocalPosition = new(-HexWidth * column - (row % 2 == 1 ? HexWidth / 2 : 0), 0, -RowDepth * row);
        if (hex_data.mFlagObstacle1) CreateObstacle(hex, 1, hex_data.mObstacleId1, obstacleHeight);
        if (hex_data.mFlagObstacle2) CreateObstacle(hex, 2, hex_data.mObstacleId2, obstacleHeight);
        if (hex_data.mFlagObstacle3) CreateObstacle(hex, 3, hex_data.mObstacleId3, obstacleHeight);
        var controller = hex.Add<FieldHexController>();
        mListHexController.Add(controller);
        controller.Initialize(hex_data);
    }

    private static void CreateObstacle(SceneObject hex, int number, int obstacle_id, float height)
    {
        if (ResourceLoader.ResourceLoaderObstacle.GetObstacleModel(obstacle_id) is not { } model) return;
        var obstacle = Scene.Instantiate(model, hex);
        obstacle.Name = $"Obstacle{number}";
        obstacle.LocalPosition += new Vector3(0, height, 0);
    }

    private void CreateTreasureBox(FieldHexController hex)
    {
        if (ResourceLoader.ResourceLoaderTreasure.GetTreasureBoxModel(hex.mHexData.mTreasureBoxId) is not { } model)
        {
            SystemLog.OutputLogError("宝箱リソースが存在しません.");
            hex.mIsTreasureBox = false;
            return;
        }
        var box = Scene.Instantiate(model, hex.Object);
        box.Name = "TreasureBox";
        box.LocalScale = new(ChestSize);
        hex.SetTreasureBoxObject(box);
        if (hex.mTreasureBoxController is { mIsTrap: true } trap) mEnemyManager?.CreateEnemyObjectToPool(trap.mListTrapEnemyId);
    }

    /// <summary>Lays tiles under the board and as far around it as the camera may see.</summary>
    private void CreateGround(in CFieldBgResourceData.SFieldBgResourceData ground)
    {
        if (ResourceLoader.GetDataAsSceneObject(ground.mResourcePath) is not { } model) return;
        Vector3 leftBack = GetHexPosition(mMapData.mCameraLimitHexIdLB), rightForward = GetHexPosition(mMapData.mCameraLimitHexIdRF);
        CreateShadows(leftBack, rightForward);
        int beside = ground.mIsExpandedForward ? 3 : 2, ahead = ground.mIsExpandedForward ? 6 : 2;
        for (int column = (int)rightForward.X / TileSize - beside; column <= (int)leftBack.X / TileSize + beside; column++)
        {
            for (int row = (int)rightForward.Z / TileSize - ahead; row <= (int)leftBack.Z / TileSize + 2; row++)
            {
                var tile = Scene.Instantiate(model, mStageRoot);
                tile.Name = $"StageGround_{row:00}_{column:00}";
                tile.LocalPosition = new(TileSize * column, -GroundDepth, TileSize * row);
                if (mFieldEffectGroundId >= 0) EffectManager.Play(mFieldEffectGroundId).Under(tile);
            }
        }
    }

    /// <summary>Lets all that stands still cast its shadow, as far as the player may look.</summary>
    private void CreateShadows(Vector3 leftBack, Vector3 rightForward)
    {
        var sheet = SceneObject.Create("Shadows", mStageRoot);
        sheet.LocalPosition = (leftBack + rightForward) / 2;
        sheet.Add<LightSheet>().Size =
            new Vector2(leftBack.X - rightForward.X, leftBack.Z - rightForward.Z) + new Vector2(ShadowMargin);
    }
}
