using static Quorel.CFieldMinigameEnum;

namespace Quorel;

/// <summary>The enemies of a floor, in the order in which they came: places and finds them, and plays their phase.</summary>
public sealed partial class FieldEnemyManager : Component
{
    /// <summary>So many, and nobody joins any more.</summary>
    public const int ENEMY_COUNT_MAX = 20;

    public readonly List<FieldEnemyController> mListEnemyAppearedController = [];

    private FieldEnemyPoolManager mFieldEnemyPoolManager = null!;
    private FieldGameManager mFieldGameManager = null!;
    private FieldHexManager mHexManager = null!;
    private FieldPlayerManager mPlayerManager = null!;
    private FieldTreeManager mTreeManager = null!;
    private FieldMainCameraController mCameraController = null!;
    private FIELD_MINIGAME_ENUM mMinigameType;

    public void Initialize(FIELD_MINIGAME_ENUM minigame_type)
    {
        mMinigameType = minigame_type;
        mFieldGameManager = Scene.Find("FieldGameManager")!.Get<FieldGameManager>()!;
        mHexManager = Scene.Find("HexManager")!.Get<FieldHexManager>()!;
        mPlayerManager = Scene.Find("PlayerManager")!.Get<FieldPlayerManager>()!;
        mTreeManager = Scene.Find("TreeManager")!.Get<FieldTreeManager>()!;
        mCameraController = Camera.Main!.Get<FieldMainCameraController>()!;
        mFieldEnemyPoolManager = SceneObject.Create("EnemyPool", Object).Add<FieldEnemyPoolManager>();
        mFieldEnemyPoolManager.SetManagers(this, mPlayerManager, mTreeManager);
        CreateStates();
    }

    /// <summary>Whether every enemy has done what it had to do.</summary>
    public bool IsIdleAll()
    {
        foreach (var enemy in mListEnemyAppearedController)
        {
            if (!enemy.IsIdle()) return false;
        }
        return true;
    }

    public bool IsBossBattle() => mListEnemyAppearedController.Exists(static e => e.IsDragon());

    public bool IsEnemyCountMax() => mListEnemyAppearedController.Count >= ENEMY_COUNT_MAX;

    public int GetEnemyIndexByHexId(int hex_id)
    {
        for (int i = 0; i < mListEnemyAppearedController.Count; i++)
        {
            if (mListEnemyAppearedController[i].mHexId == hex_id) return i;
        }
        SystemLog.OutputLogError("対象 Hex にエネミーが見つかりません.");
        return -1;
    }

    public FieldEnemyController? GetEnemyController(int hex_id) =>
        GetEnemyIndexByHexId(hex_id) is >= 0 and int index ? mListEnemyAppearedController[index] : null;

    public void RemoveFromList(int hex_id)
    {
        if (GetEnemyIndexByHexId(hex_id) is >= 0 and int index) mListEnemyAppearedController.RemoveAt(index);
    }

    /// <summary>Takes off an enemy that is gone, with its gauge and its mark; another may already stand on its hex.</summary>
    public void RemoveFromList(FieldEnemyController enemy)
    {
        mListEnemyAppearedController.Remove(enemy);
        enemy.DestroyGauge();
        if (!mListEnemyAppearedController.Exists(e => e.mHexId == enemy.mHexId)) mHexManager.SetFlagEnemy(enemy.mHexId, false);
    }

    /// <summary>Places an enemy. Marking the hex is up to the caller.</summary>
    public SceneObject SetEnemy(int hex_id, int enemy_id, Vector3 position) => Place(hex_id, enemy_id, position).Object;

    /// <summary>Places an enemy that is seen a little later.</summary>
    public void SetEnemyWithHide(int hex_id, int enemy_id, Vector3 position)
    {
        var enemy = Place(hex_id, enemy_id, position);
        enemy.Object.IsActive = false;
        enemy.SetGaugeEnable(false);
    }

    /// <summary>Places an enemy that makes an entrance, like one that was a tree.</summary>
    public void SetEnemyWithUnitqueMotion(int hex_id, int enemy_id, Vector3 position) =>
        Place(hex_id, enemy_id, position).StartUniqueAnimation01();

    /// <summary>Places an enemy that leaps to its hex from whoever has called it.</summary>
    public void SetEnemyByCall(int hex_id, int enemy_id, Vector3 position, Quaternion rotation)
    {
        var enemy = Place(hex_id, enemy_id, position);
        enemy.Object.LocalRotation = rotation;
        enemy.StartCalledAnimation(position, mHexManager.GetHexPosition(hex_id));
    }

    /// <summary>Has enemies made in advance.</summary>
    public void CreateEnemyObjectToPool(List<int>? list_enemy_id)
    {
        if (list_enemy_id is not { Count: > 0 }) SystemLog.OutputLogWarning("プールに渡したエネミーリストが不正です.");
        foreach (int enemy_id in list_enemy_id ?? []) CreateEnemyObjectToPool(enemy_id);
    }

    public void CreateEnemyObjectToPool(int enemy_id) => mFieldEnemyPoolManager.CreateEnemy(enemy_id);

    /// <summary>Shows those who have just come, but not those who hide.</summary>
    public void SetActiveAll()
    {
        foreach (var enemy in mListEnemyAppearedController)
        {
            if (enemy.Object.IsActive || enemy.mIsHidden) continue;
            enemy.Object.IsActive = true;
            enemy.SetGaugeEnable(HasGauges);
            enemy.StartIdleAnimation();
        }
    }

    public void SetGaugeEnable(bool b)
    {
        foreach (var enemy in mListEnemyAppearedController) enemy.SetGaugeEnable(b);
    }

    public void ClearEnemies()
    {
        foreach (var enemy in mListEnemyAppearedController)
        {
            mHexManager.SetFlagEnemy(enemy.mHexId, false);
            enemy.DestroyGauge();
            enemy.Object.Destroy();
        }
        mListEnemyAppearedController.Clear();
    }

    /// <summary>In the dice minigame nobody fights.</summary>
    private bool HasGauges => mMinigameType != FIELD_MINIGAME_ENUM.MINIGAME_01;

    private FieldEnemyController Place(int hex_id, int enemy_id, Vector3 position)
    {
        var item = mFieldEnemyPoolManager.GetEnemy(enemy_id);
        item.IsActive = true;
        item.SetParent(Object);
        item.LocalPosition = position;
        var enemy = item.Get<FieldEnemyController>()!;
        enemy.SetGaugeEnable(HasGauges);
        enemy.mHexManager = mHexManager;
        enemy.SetHexId(hex_id);
        enemy.SetMoveTargetHex(hex_id);
        mListEnemyAppearedController.Add(enemy);
        return enemy;
    }
}
