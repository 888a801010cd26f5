namespace Quorel;

/// <summary>
/// What the windows in which a stage is chosen have in common: fields on a map, a paper hat that walks to the chosen one, and
/// its stages as a list.
/// </summary>
public abstract class UIStageSelectionController : UIWindowController
{
    /// <summary>The fields on the map, and their numbers in the same order.</summary>
    protected readonly List<UIWorldAreaController> mListTransformArea = [];
    protected readonly List<int> fields = [];

    protected readonly List<UIStageButtonController> mListButtonDifficulty = [];

    /// <summary>Where the hat still has to go.</summary>
    private readonly Queue<SceneObject> mListTargetMoveRoot = new();
    private float mMoveTime;

    /// <summary>The place of the chosen stage in the list. It is kept for the next field.</summary>
    private int mSelectingDifficultyButtonNum;

    /// <summary>The hat.</summary>
    protected SceneObject? mObjectSpriteHere;

    protected int mSelectingAreaId { get; set; } = -1;

    protected static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    protected int mSelectIndex { get; set; }

    protected int mSelectingDifficultyId { get; private set; }

    /// <summary>Seconds that the hat needs from field to field.</summary>
    protected abstract float MOVE_TIME { get; }

    /// <summary>The list of stages.</summary>
    protected abstract SceneObject StageList { get; }

    /// <summary>Whether the stages don't take touches yet.</summary>
    protected virtual bool IsWaiting => false;

    public int GetSelectAreaId() => mSelectingAreaId;

    /// <summary>Marks a stage in the list as chosen.</summary>
    protected virtual void OnClickDifficulty(int button_num, int stage_id)
    {
        SoundManager.PlaySE(CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_CURSOR_01);
        if (mSelectingDifficultyButtonNum < mListButtonDifficulty.Count)
            mListButtonDifficulty[mSelectingDifficultyButtonNum].SetCursor(false);
        mListButtonDifficulty[button_num].SetCursor(true);
        mSelectingDifficultyButtonNum = button_num;
        mSelectingDifficultyId = stage_id;
    }

    /// <summary>What a second touch on the chosen stage does.</summary>
    protected abstract void Decide();

    protected void ClearAreas()
    {
        foreach (var area in mListTransformArea) area.Object.Destroy();
        mListTransformArea.Clear();
        fields.Clear();
        mListTargetMoveRoot.Clear();
        mSelectingAreaId = -1;
        ClearStages();
    }

    protected void ClearStages()
    {
        foreach (var button in mListButtonDifficulty) button.Object.Destroy();
        mListButtonDifficulty.Clear();
    }

    protected UIWorldAreaController AddArea(SceneObject point, int field_id)
    {
        var area = UIManager.MakeRow<UIWorldAreaController>(UIWorldAreaController.Template, point, $"Field_{field_id}");
        mListTransformArea.Add(area);
        fields.Add(field_id);
        return area;
    }

    /// <summary>Adds a stage to the list.</summary>
    protected T AddStage<T>(string template, int stage_id) where T : UIStageButtonController, new()
    {
        var button = UIManager.MakeRow<T>(template, StageList, $"Stage_{stage_id}");
        int number = mListButtonDifficulty.Count;
        mListButtonDifficulty.Add(button);
        button.SetEvent(FieldProgress.IsQuestTarget(stage_id));
        button.SetButtonListener(() =>
        {
            if (IsWaiting) return;
            if (stage_id == mSelectingDifficultyId) Decide();
            else OnClickDifficulty(number, stage_id);
        });
        return button;
    }

    /// <inheritdoc cref="AddStage{T}"/>
    protected UIButtonWorldSelectionController AddStage(int stage_id)
    {
        var button = AddStage<UIButtonWorldSelectionController>(UIButtonWorldSelectionController.Template, stage_id);
        button.SetMission(Player.IsAttainStageMission(stage_id, 0), Player.IsAttainStageMission(stage_id, 1));
        button.SetInfomation(CFieldStageData.GetData(stage_id));
        return button;
    }

    /// <summary>Chooses the stage at the place where the last chosen one was, or else the first.</summary>
    protected void SelectStage(IReadOnlyList<int> stages)
    {
        int number = mSelectingDifficultyButtonNum < stages.Count ? mSelectingDifficultyButtonNum : 0;
        if (stages.Count > 0) OnClickDifficulty(number, stages[number]);
    }

    /// <summary>Puts the hat on a field.</summary>
    protected void PlaceMarker(int index)
    {
        mListTargetMoveRoot.Clear();
        if (mObjectSpriteHere.Exists()) mObjectSpriteHere.Position = mListTransformArea[index].Object.Position;
    }

    /// <summary>Sends the hat to a field, straight away or along the fields between.</summary>
    protected void SendMarker(int from, int to, bool is_direct)
    {
        mMoveTime = 0;
        mListTargetMoveRoot.Clear();
        int step = Math.Sign(to - from);
        for (int i = is_direct ? to : from + step; i != to; i += step) mListTargetMoveRoot.Enqueue(mListTransformArea[i].Object);
        mListTargetMoveRoot.Enqueue(mListTransformArea[to].Object);
    }

    protected void StepMarker()
    {
        if (!mObjectSpriteHere.Exists() || !mListTargetMoveRoot.TryPeek(out var target)) return;
        mMoveTime += Clock.FrameTime;
        float part = Math.Min(mMoveTime / MOVE_TIME, 1);
        mObjectSpriteHere.Position = Vector3.Lerp(mObjectSpriteHere.Position, target.Position, part);
        if (mMoveTime < MOVE_TIME) return;
        mListTargetMoveRoot.Dequeue();
        mMoveTime = 0;
    }
}
