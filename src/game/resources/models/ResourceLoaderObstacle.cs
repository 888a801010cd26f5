/*
 * Builds obstacle ids and loads, fetches and releases obstacle models by the path that
 * CFieldObstacleResourceData gives for an id.
 */
namespace Quorel;

/// <summary>What stands in the way on boards, by id.</summary>
public sealed class ResourceLoaderObstacle
{
    /// <summary>
    /// Ground 3, obstacle 12 and season 4 give 301204. Ids stay distinct while obstacle_id is below
    /// 1000 and season_id below 100. Here obstacle_id is only the middle part; the other methods
    /// take the table's whole key.
    /// </summary>
    public int GetObstacleId(int ground_id, int obstacle_id, int season_id) =>
        ground_id * 100000 + obstacle_id * 100 + season_id;

    public string? GetObstacleModelPath(int obstacle_id) => CFieldObstacleResourceData.GetData(obstacle_id).mResourcePath;

    public SceneObject? GetObstacleModel(int obstacle_id) =>
        ResourceLoader.GetDataAsSceneObject(GetObstacleModelPath(obstacle_id));

    public void LoadObstacleResources(int obstacle_id) => ResourceLoader.Load(GetObstacleModelPath(obstacle_id));

    public void ReleaseObstacleResources(int obstacle_id) => ResourceLoader.Release(GetObstacleModelPath(obstacle_id));
}
