/*
 * Builds ground ids and turns them into model paths through CFieldBgResourceData; loading,
 * fetching and releasing all go by that same path, so a ground must be loaded before its model can
 * be fetched.
 */
namespace Quorel;

/// <summary>The grounds of boards by id.</summary>
public sealed class ResourceLoaderGround
{
    /// <summary>
    /// Model 12 with event 3 gives 12003; event_id must stay within 0 to 999, or two pairs could
    /// share an id.
    /// </summary>
    public int GetGroundId(int model_id, int event_id) => model_id * 1000 + event_id;

    public string? GetGroundFieldModelPath(int ground_id) => CFieldBgResourceData.GetData(ground_id).mResourcePath;

    public SceneObject? GetGroundFieldModel(int ground_id) =>
        ResourceLoader.GetDataAsSceneObject(GetGroundFieldModelPath(ground_id));

    public void LoadGroundResources(int ground_id) => ResourceLoader.Load(GetGroundFieldModelPath(ground_id));

    public void ReleaseGroundResource(int ground_id) => ResourceLoader.Release(GetGroundFieldModelPath(ground_id));
}
