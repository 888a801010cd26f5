/*
 * Leads from ids to the files of treasure boxes, treasure points and mana points. Boxes have a
 * model and actions and load through ModelResources; the two kinds of points are single effects
 * and load through EffectResourceManager. The models of all three are fetched from ResourceLoader
 * by the path they were loaded under.
 */
namespace Quorel;

/// <summary>What there is to find on boards, by id: treasure boxes, treasure in the ground, and mana. The last two are effects.</summary>
public sealed class ResourceLoaderTreasure
{
    public string? GetTreasureBoxModelPath(int treasure_box_id) => ModelOf(treasure_box_id).mResourcePath;

    public SceneObject? GetTreasureBoxModel(int treasure_box_id) =>
        ResourceLoader.GetDataAsSceneObject(GetTreasureBoxModelPath(treasure_box_id));

    public void LoadTreasureBoxResources(int treasure_box_id) =>
        ModelResources.Load(GetTreasureBoxModelPath(treasure_box_id), GetTreasureBoxActionPathAll(treasure_box_id));

    /// <summary>
    /// Boxes take their actions from the characters' table, counted by CCharacterActionEnum, and
    /// only the first of a row's paths is used. Entry i is action i, so a first row of 200 puts
    /// action 3 at row 203.
    /// </summary>
    public List<string?> GetTreasureBoxActionPathAll(int treasure_box_id) => ModelResources.ActionPaths(
        ModelOf(treasure_box_id).mCharacterActionIndex, CCharacterActionEnum.Length,
        static row => CCharacterActionTimeData.GetData(row).mResourcePath1);

    public List<ActionTimeData?> GetTreasureBoxActionAll(int treasure_box_id) =>
        ModelResources.Actions(GetTreasureBoxActionPathAll(treasure_box_id));

    /// <summary>
    /// Two steps: the point's row names an effect, and the effect's row holds the path.
    /// </summary>
    public string? GetTreasurePointModelPath(int treasure_point_id) =>
        CEffectResourceData.GetData(CFieldTreasurePointData.GetData(treasure_point_id).mResourceId).mResourcePath;

    public SceneObject? GetTreasurePointModel(int treasure_point_id) =>
        ResourceLoader.GetDataAsSceneObject(GetTreasurePointModelPath(treasure_point_id));

    public void LoadTreasurePointResources(int treasure_point_id) =>
        EffectResourceManager.Load(GetTreasurePointModelPath(treasure_point_id));

    /// <summary>
    /// The path is that of the effect in mLoopEffectId, so loading and fetching a mana point
    /// concern this effect alone.
    /// </summary>
    public string? GetManaPointModelPath(int mana_point_id) =>
        CEffectResourceData.GetData(CFieldManaPointData.GetData(mana_point_id).mLoopEffectId).mResourcePath;

    public SceneObject? GetManaPointModel(int mana_point_id) =>
        ResourceLoader.GetDataAsSceneObject(GetManaPointModelPath(mana_point_id));

    public void LoadManaPointResources(int mana_point_id) => EffectResourceManager.Load(GetManaPointModelPath(mana_point_id));

    private static CCommonModelResourceData.SCommonModelResourceData ModelOf(int treasure_box_id) =>
        CCommonModelResourceData.GetData(CFieldTreasureBoxData.GetData(treasure_box_id).mResourceId);
}
