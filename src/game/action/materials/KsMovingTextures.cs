namespace Quorel;

/// <summary>Base of the components that move the pictures of a material a little with every frame.</summary>
public abstract class KsMovingTextures : Component
{
    /// <summary>A part of the material's name; without it nothing moves.</summary>
    public string mTargetMaterialName = "";

    protected Material? mMaterial { get; private set; }

    /// <summary>Takes another material; if there is none of that name, the present one goes on.</summary>
    public void SetMaterial(string matName)
    {
        mTargetMaterialName = matName;
        mMaterial = MaterialSearch.ByName(Object, matName) ?? mMaterial;
        if (mMaterial is null) Log.Error($"({matName})マテリアルなかったんよ");
        else Write(mMaterial);
    }

    protected override void OnStart()
    {
        if (mTargetMaterialName.Length == 0) return;
        mMaterial = MaterialSearch.ByName(Object, mTargetMaterialName);
        if (mMaterial is null) Log.Warning($"[{Object.Name}]({mTargetMaterialName})マテリアルなかったんよ");
        else Write(mMaterial);
    }

    protected override void OnStep()
    {
        if (mMaterial is null) return;
        Move();
        Write(mMaterial);
    }

    /// <summary>Goes on by one frame.</summary>
    protected abstract void Move();

    protected abstract void Write(Material material);

    /// <summary>Whether the figure's material has a second picture; a plain model's component says so itself.</summary>
    protected bool HasSecondTexture(bool asAuthored) =>
        Object.GetBelow<MeshRenderer>() is { Nodes.Length: > 0 } ? mMaterial?.GetTexture("_Texture2") is not null : asAuthored;

    /// <summary>Each direction stays above 0 and at most 1.</summary>
    protected static Vector2 Scroll(Vector2 offset, float x, float y) => new(Scroll(offset.X + x), Scroll(offset.Y + y));

    private static float Scroll(float offset)
    {
        if (offset >= 1) offset -= 1;
        return offset <= 0 ? offset + 1 : offset;
    }
}
