namespace Quorel;

/// <summary>Finds the nodes of a model at which effects appear, once, when the model is made.</summary>
public sealed class ActionNodesData : Component
{
    private static readonly string[] nodeFindName =
        ["Reference", "EP_01", "EP_02", "EP_03", "EP_04", "Hips", "Middle", "R_weapon_loc", "Shadow_loc", "Top", "Top_Fix"];

    private readonly Dictionary<string, SceneObject> nodes = [];

    /// <summary>Numbers of the nodes, as action files and scripts use them.</summary>
    public enum ACT_EFF_POS
    {
        ACT_EFF_POS_REFERENCE,
        ACT_EFF_POS_EP_01,
        ACT_EFF_POS_EP_02,
        ACT_EFF_POS_EP_03,
        ACT_EFF_POS_EP_04,
        ACT_EFF_POS_HIPS,
        ACT_EFF_POS_MIDDLE,
        ACT_EFF_POS_R_WEAPON_LOC,
        ACT_EFF_POS_SHADOW_LOC,
        ACT_EFF_POS_TOP,
        ACT_EFF_POS_TOP_FIX,
        ACT_EFF_POS_NUM,
    }

    /// <summary>The name of a node; none for a number that no node has.</summary>
    public string? GetNodeName(int index) => index >= 0 && index < nodeFindName.Length ? nodeFindName[index] : null;

    /// <summary>The node of a name, if the model has it.</summary>
    public SceneObject? GetNode(string? key) => string.IsNullOrEmpty(key) ? null : nodes.GetValueOrDefault(key);

    public SceneObject? GetNode(int index) => GetNode(GetNodeName(index));

    public SceneObject? GetNodeReference() => GetNode(0);

    public SceneObject? GetNodeEP01() => GetNode(1);

    public SceneObject? GetNodeEP02() => GetNode(2);

    public SceneObject? GetNodeEP03() => GetNode(3);

    public SceneObject? GetNodeEP04() => GetNode(4);

    public SceneObject? GetNodeHips() => GetNode(5);

    public SceneObject? GetNodeMiddle() => GetNode(6);

    public SceneObject? GetNodeRWeaponLoc() => GetNode(7);

    public SceneObject? GetNodeShadowLoc() => GetNode(8);

    public SceneObject? GetNodeTop() => GetNode(9);

    public SceneObject? GetNodeTopFix() => GetNode(10);

    protected override void OnCreated()
    {
        SystemLog.OutputLogMessage("ノード取得していくぞ");
        Collect(Object);
    }

    /// <summary>Of two nodes with the same name the first one counts; a model should have only one.</summary>
    private void Collect(SceneObject at)
    {
        if (Array.IndexOf(nodeFindName, at.Name) >= 0 && !nodes.TryAdd(at.Name, at))
            Log.ErrorOnce($"The model {Object.Name} has two nodes called {at.Name}: {nodes[at.Name].Path} and {at.Path}.");
        foreach (var child in at.Children)
        {
            if (child.IsActive) Collect(child);
        }
    }
}
