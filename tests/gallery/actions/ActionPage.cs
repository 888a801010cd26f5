/*
 * Sets out copies of one model, one for each action path, with the action's name as a label.
 * ActionsOf gathers the paths from the tables, Request starts the loading, and ActionStage calls
 * Build once that has ended. Each figure gets a Performer, which plays its action when a round
 * begins.
 */
namespace Quorel.Gallery;

/// <summary>One model, once for each of its actions.</summary>
public sealed class ActionPage(string model, string[] actions) : StagePage(model["models/".Length..])
{
    public const int Columns = 9;

    /// <summary>A few come nearer and are shown larger.</summary>
    private const int FewColumns = 5;

    private bool AreFew => actions.Length <= FewColumns * 2;

    /// <summary>The actions that the tables give a model; several numbers may share one.</summary>
    public static List<string> ActionsOf(CCommonModelResourceData.SCommonModelResourceData model)
    {
        var paths = new List<string?>();
        // Each index is the first row of a run in its table, as long as the enum. The first case
        // that fits wins; a monster index of 0 counts as none, while the other two accept 0.
        if (model.mMonsterActionIndex > 0)
        {
            for (int i = 0; i < CMonsterActionEnum.Length; i++)
                paths.Add(CMonsterActionTimeData.GetData(model.mMonsterActionIndex + i).mResourcePath);
        }
        else if (model.mFieldTreeActionIndex >= 0 && model.mResourcePath!.StartsWith("models/plants"))
        {
            for (int i = 0; i < CFieldTreeActionEnum.Length; i++)
                paths.Add(CFieldTreeActionTimeData.GetData(model.mFieldTreeActionIndex + i).mResourcePath);
        }
        else if (model.mCharacterActionIndex >= 0)
        {
            bool isHero = model.mCharacterActionIndex == 1000;
            for (int i = 0; i < (isHero ? CPlayerActionEnum.Length : CCharacterActionEnum.Length); i++)
            {
                var row = CCharacterActionTimeData.GetData(model.mCharacterActionIndex + i);
                paths.Add(model.mResourcePath!.EndsWith("duck") ? row.mResourcePath2 : row.mResourcePath1);
            }
        }
        // Null and empty paths drop out and repeats collapse, so "a", null, "", "a" leaves one "a"
        // and one figure.
        return [.. paths.OfType<string>().Where(static p => p.Length > 0).Distinct()];
    }

    public override void Request()
    {
        ResourceLoader.Load(model);
        ActionManager.Load(actions);
    }

    public override void Build(SceneObject performers, SceneObject labels)
    {
        for (int i = 0; i < actions.Length; i++)
        {
            var place = AreFew ? PlaceOf(i, FewColumns) + Vector3.UnitZ * 1.8f : PlaceOf(i, Columns);
            Label(labels, place, actions[i][(actions[i].LastIndexOf('/') + 1)..]);
            // The label is already placed, so an action without data still shows its name, over an
            // empty spot.
            if (ResourceLoader.GetDataAsSceneObject(model) is not { } template || ActionManager.GetData(actions[i]) is not { } action)
                continue;
            var figure = Scene.Instantiate(template, performers);
            figure.LocalPosition = place;
            figure.LocalAngles = new(0, 20, 0);
            if (AreFew) figure.LocalScale = new(1.6f);
            figure.Add<BlobShadow>();
            // Comes after position and angles, because Prepare works out from them the target in
            // front of the figure.
            figure.Add<Performer>().Prepare(action, actions[i]);
        }
    }
}
