/*
 * Carries one viewing from request to release. LoadWatchCharacter or LoadWatchEnemy notes the id
 * and the action paths and starts loading; when that is done, SetWatchCharacter builds the model
 * and its camera from those same fields and links the controller's buttons to the model. Open and
 * Close look after the backdrop and the status bar, and Close also releases the model.
 */
using static Quorel.DefineResource;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>
/// Shows the model of a villager or monster in front of everything, to be turned round. Who opens it says whose model is wanted,
/// and puts it up when all is loaded.
/// </summary>
[Window(UI_CALL_DEFINITION.NPC_3DWATCH, PATH_PREFAB_UI_PLAYER + "UI_Villager_3DWatch", Name = "UI_Npc_3DWatch", Panel = 1,
    Needs = [Ground, Eye])]
public sealed class UINpc3DWatchManager : UIWindowManager<UINpc3DWatchController>
{
    private const string Ground = PATH_PREFAB_UI_PLAYER + "UI_Villager_3DBG", Eye = PATH_PREFAB_UI_PLAYER + "Villager_Camera";

    public UINpc3DWatchController GetUINpc3DWatchController() => Controller;

    private List<string?> mListActionPath = [];
    private SceneObject? mUIVillager3DBG, mCameraVillager;
    private UINpc3DWatchObjectController? mUINpc3DWatchObjectController;
    /// <summary>
    /// Each load call fills one and puts -1 in the other, so a villager id of 0 or more is enough
    /// to tell which kind is wanted.
    /// </summary>
    private int mWatchCharacterId = -1, mWatchEnemyId = -1;

    public override void Open()
    {
        base.Open();
        UIManager.GetStatusBar().IsActive = false;
        // Close only hides the backdrop, so later openings find it again and merely bring it to
        // the front.
        if (!mUIVillager3DBG.Exists()) mUIVillager3DBG = UIManager.Make(Ground, "UI_Npc_3DBG", UIManager.GetMaskPanel());
        mUIVillager3DBG.MoveToFront();
        mUIVillager3DBG.IsActive = true;
        Controller.SetButtonCloseFunction(static () => UIManager.Close(UI_CALL_DEFINITION.NPC_3DWATCH));
    }

    public override void Close()
    {
        // Closing a window that is closed already must not switch the status bar back on or
        // release anything.
        if (!IsClosed())
        {
            UIManager.GetStatusBar().IsActive = true;
            if (mUIVillager3DBG.Exists()) mUIVillager3DBG.IsActive = false;
            ReleaseObject();
        }
        base.Close();
    }

    /// <summary>Asks for the model and the actions of a villager.</summary>
    public void LoadWatchCharacter(int character_id)
    {
        (mWatchCharacterId, mWatchEnemyId) = (character_id, -1);
        var loader = ResourceLoader.ResourceLoaderCharacter;
        // A new list, so that the one handed to an earlier Load isn't altered.
        mListActionPath = [];
        for (var action = CCharacterActionEnum.CHARACTER_ACTION.IDLE_01; action <= CCharacterActionEnum.CHARACTER_ACTION.LIE_END; action++)
            mListActionPath.Add(loader.GetCharacterActionPathByActionEnum(character_id, (int)action, 0));
        ModelResources.Load(loader.GetCharacterModelPath(character_id), mListActionPath);
    }

    /// <summary>Asks for the model and the actions of a monster. It begins by standing, not by running.</summary>
    public void LoadWatchEnemy(int enemy_id)
    {
        (mWatchCharacterId, mWatchEnemyId) = (-1, enemy_id);
        var loader = ResourceLoader.ResourceLoaderMonster;
        mListActionPath = loader.GetMonsterActionPathAll(enemy_id);
        // The model's Initialize plays the first loaded path and returns to it after other
        // actions, so the order matters: run, idle, attack becomes idle, run, attack.
        if (mListActionPath.Count > 1) (mListActionPath[0], mListActionPath[1]) = (mListActionPath[1], mListActionPath[0]);
        ModelResources.Load(loader.GetMonsterModelPath(enemy_id), mListActionPath);
    }

    /// <summary>Puts the model up; everything must be loaded.</summary>
    public void SetWatchCharacter()
    {
        // A second call thus replaces the model; if no template is found, the old one is gone too
        // and the buttons turn nothing.
        ReleaseObject();
        bool isVillager = mWatchCharacterId >= 0;
        var template = isVillager ? ResourceLoader.ResourceLoaderCharacter.GetCharacterModel(mWatchCharacterId)
            : ResourceLoader.ResourceLoaderMonster.GetMonsterModel(mWatchEnemyId);
        if (template is null)
        {
            SystemLog.OutputLogError("表示モデルが不定です.");
            return;
        }
        // Initialize takes this camera's orthographic size as the widest view, so a new camera for
        // each model keeps an earlier zoom from becoming the limit.
        mCameraVillager = ResourceLoader.Instantiate(Eye, "Villager_Camera", UIManager.GetUI3dModel());
        var model = Scene.Instantiate(template);
        model.Name = "WatchObject";
        model.SetParent(UIManager.GetUI3dModel());
        SortLoopEffects(model, CCommonModelResourceData.GetData(isVillager
            ? CCharacterData.GetData(mWatchCharacterId).mModelResourceId : CMonsterData.GetData(mWatchEnemyId).mModelResourceId));
        model.SetLayerOfAll(Layers.Number("UI_3D"));
        mUINpc3DWatchObjectController = model.Add<UINpc3DWatchObjectController>();
        mUINpc3DWatchObjectController.Initialize(mCameraVillager.GetBelow<Camera>()!, mListActionPath, isVillager
            ? CCharacterData.GetData(mWatchCharacterId).mModelScale : CMonsterData.GetData(mWatchEnemyId).mModelScale);
        // A held turn button calls both in each frame: Pressed makes the model drop the finger, so
        // that it isn't also read as a stroke, and Turned passes the angle, 5 degrees for a frame
        // of 1/30 second.
        Controller.Pressed = mUINpc3DWatchObjectController.ResetTouchInfo;
        Controller.Turned = mUINpc3DWatchObjectController.Turn;
    }

    /// <summary>Shows or hides everything but the model.</summary>
    public void SetActive(bool b)
    {
        Window.IsActive = b;
        if (mUIVillager3DBG.Exists()) mUIVillager3DBG.IsActive = b;
    }

    /// <summary>Effects that a model carries are drawn among the windows, as the model is.</summary>
    private static void SortLoopEffects(SceneObject model, CCommonModelResourceData.SCommonModelResourceData row)
    {
        ReadOnlySpan<(int Effect, int Point)> slots =
        [
            (row.mLoopEffectId1, row.mLoopEffectPoint1), (row.mLoopEffectId2, row.mLoopEffectPoint2),
            (row.mLoopEffectId3, row.mLoopEffectPoint3), (row.mLoopEffectId4, row.mLoopEffectPoint4),
        ];
        foreach (var (effect, point) in slots)
        {
            // A negative effect id marks an empty slot, and a negative point falls back to node 0;
            // a point without a node is passed over.
            if (effect >= 0 && model.GetOrAdd<ActionNodesData>().GetNode(Math.Max(point, 0)) is { } node)
                UIManager.SetEffectSortingLayer(node, 2);
        }
    }

    private void ReleaseObject()
    {
        // The field keeps its reference after a release, hence the Exists test further down; here
        // a plain null test lets the callbacks be cleared even when the model has already been
        // destroyed.
        if (mUINpc3DWatchObjectController is not null && Controller.Exists()) (Controller.Pressed, Controller.Turned) = (null, null);
        if (mCameraVillager.Exists()) mCameraVillager.Destroy();
        if (!mUINpc3DWatchObjectController.Exists()) return;
        // Effects are stopped first, while the ActionController can still be reached through the
        // model.
        mUINpc3DWatchObjectController.Get<ActionController>()?.StopEffectAll();
        mUINpc3DWatchObjectController.Object.Destroy();
    }
}
