namespace Quorel;

/// <summary>The trees that stand on the board.</summary>
public sealed class FieldTreeManager : Component
{
    /// <summary>Trees are made for gardens; on the board they stand as tall as somebody who wants to fell them.</summary>
    private const float Size = 1.15f;

    public readonly List<FieldTreeController> mListTreeController = [];

    private FieldHexManager mHexManager = null!;

    public void Initialize() => mHexManager = Scene.Find("HexManager")!.Get<FieldHexManager>()!;

    public void SetTree(int hex_id, int tree_id, bool tree_is_monster, Vector3 target_position)
    {
        if (ResourceLoader.ResourceLoaderTree.GetTreeModel(tree_id) is not { } model)
        {
            SystemLog.OutputLogError($"The tree {tree_id} has no model.");
            mHexManager.GetHexController(hex_id).SetFlagTree(false);
            return;
        }
        var item = Scene.Instantiate(model, Object);
        item.Name = "Tree";
        item.LocalPosition = target_position;
        item.LocalScale = new(Size);
        var tree = item.Add<FieldTreeController>();
        tree.Initialize(tree_id, this, mHexManager.GetHexController(hex_id));
        tree.mIsMonster = tree_is_monster;
        mListTreeController.Add(tree);
    }

    /// <summary>The tree on a hex that the board marks as holding one.</summary>
    public FieldTreeController? GetTreeController(int hex_id)
    {
        foreach (var tree in mListTreeController)
        {
            if (tree.mHexId == hex_id) return tree;
        }
        SystemLog.OutputLogError("対象 Hex に木が見つかりません.");
        return null;
    }

    public bool IsIdleAll()
    {
        foreach (var tree in mListTreeController)
        {
            if (!tree.IsIdle()) return false;
        }
        return true;
    }
}
