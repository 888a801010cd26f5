namespace Quorel;

/// <summary>A board of a stage, laid out and not played on.</summary>
internal sealed class FieldBackdrop(CMapData.SMapData map, Func<CQuestEnum.EVENT_ORIGIN> origin) : EventBackdrop
{
    private FieldGameManager field = null!;
    private bool isAsked;

    public override string Name => "FieldGameManager";

    /// <summary>The layout of the floor that a map stands for.</summary>
    public static int LayoutOf(in CMapData.SMapData map)
    {
        int layout = CFieldStageData.GetData(map.mFieldStageId).mStageLayoutId;
        for (int floor = 1; floor < map.mStratum; floor++) layout = CFieldStageLayoutData.GetData(layout).mNextStageLayoutId;
        return layout;
    }

    public override void Load(SceneObject root)
    {
        field = root.Add<FieldGameManager>();
        field.mIsCutscene = true;
        ResourceLoader.ResourceLoaderStage.LoadFieldStageData(LayoutOf(map));
    }

    public override bool Build()
    {
        if (isAsked)
        {
            field.Initialize(origin());
            return true;
        }
        // Which pieces the board needs can be seen only now.
        field.LoadStageResources(map.mFieldStageId, LayoutOf(map));
        isAsked = true;
        return false;
    }

    public override void Release() => field.ReleaseStageResources();
}
