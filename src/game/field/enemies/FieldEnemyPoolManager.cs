namespace Quorel;

/// <summary>
/// Enemies made in advance, hidden: those that others may call or that lie in wait, so that the board doesn't stop when they
/// come.
/// </summary>
public sealed class FieldEnemyPoolManager : Component
{
    private readonly List<ENEMY_INFO> mListEnemyInfo = [];

    /// <summary>The monsters that are being made, each with those that it calls.</summary>
    private readonly HashSet<int> making = [];

    private FieldEnemyManager mEnemyManager = null!;
    private FieldPlayerManager mPlayerManager = null!;
    private FieldTreeManager mTreeManager = null!;

    public readonly record struct ENEMY_INFO(int mEnemyId, SceneObject mObject);

    public void SetManagers(FieldEnemyManager enemy_manager, FieldPlayerManager player_manager, FieldTreeManager tree_manager)
    {
        mEnemyManager = enemy_manager;
        mPlayerManager = player_manager;
        mTreeManager = tree_manager;
    }

    /// <summary>Makes an enemy for later, unless it would call itself for ever.</summary>
    public void CreateEnemy(int enemy_id)
    {
        if (!making.Contains(enemy_id)) mListEnemyInfo.Add(new(enemy_id, InstantiateEnemyObject(enemy_id)));
    }

    /// <summary>Gives out an enemy: one that waits here, or a new one.</summary>
    public SceneObject GetEnemy(int enemy_id)
    {
        for (int i = 0; i < mListEnemyInfo.Count; i++)
        {
            var info = mListEnemyInfo[i];
            if (info.mEnemyId != enemy_id) continue;
            mListEnemyInfo.RemoveAt(i);
            if (info.mObject.Exists()) return info.mObject;
            break;
        }
        SystemLog.OutputLogMessage("当該エネミーのオブジェクトがプールに存在しなかったため, この場で生成します.");
        return InstantiateEnemyObject(enemy_id);
    }

    private SceneObject InstantiateEnemyObject(int enemy_id)
    {
        bool isFirst = making.Add(enemy_id);
        string? model = ResourceLoader.ResourceLoaderMonster.GetMonsterModelPath(enemy_id);
        var enemy = ResourceLoader.Instantiate(model ?? "", "Enemy", Object);
        var controller = enemy.Add<FieldEnemyController>();
        controller.Initialize(enemy_id, mEnemyManager, mPlayerManager, mTreeManager);
        enemy.IsActive = false;
        controller.SetGaugeEnable(false);
        if (isFirst) making.Remove(enemy_id);
        return enemy;
    }
}
