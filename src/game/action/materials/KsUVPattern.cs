namespace Quorel;

/// <summary>Changes between the cells of up to two pictures of a material, each after a time that chance stretches.</summary>
public sealed class KsUVPattern : Component
{
    /// <summary>A part of the material's name.</summary>
    public string targetMaterialName = "eyes";

    public Vector2 texture1Offset;
    public int texture1PatternNum = 2;

    /// <summary>Seconds until the next cell, and how much longer it may take.</summary>
    public float texture1PatternTime = 2, texture1PatternTimeRange;

    public float texture1Move_x = 0.5f;
    public Vector2 texture2Offset;
    public int texture2PatternNum;
    public float texture2PatternTime, texture2PatternTimeRange;
    public float texture2Move_x;

    private Material? material;
    private float texture1Time, texture2Time;
    private int texture1Pattern, texture2Pattern;

    public void SetMaterial(string matName)
    {
        targetMaterialName = matName;
        material = MaterialSearch.ByName(Object, matName) ?? material;
        if (material is null) Log.Error("マテリアルなかったんよ");
        Write();
    }

    protected override void OnStart()
    {
        SetMaterial(targetMaterialName);
        texture1Time = texture2Time = Clock.Time;
    }

    protected override void OnStep()
    {
        if (material is null) return;
        if (texture1Time < Clock.Time)
        {
            texture1Offset.X = Cell(texture1Move_x, texture1PatternNum, ref texture1Pattern);
            texture1Time = Clock.Time + Dice.Range(texture1PatternTime, texture1PatternTime + texture1PatternTimeRange);
        }
        if (texture2Time < Clock.Time)
        {
            texture2Offset.X = Cell(texture2Move_x, texture2PatternNum, ref texture2Pattern);
            texture2Time = Clock.Time + Dice.Range(texture2PatternTime, texture2PatternTime + texture2PatternTimeRange);
        }
        Write();
    }

    /// <summary>Where the present cell begins; the next one has its turn after it.</summary>
    private static float Cell(float move, int count, ref int cell)
    {
        float x = move * cell;
        cell = cell + 1 < count ? cell + 1 : 0;
        return x > 1 ? 0 : x < 0 ? 1 : x;
    }

    private void Write()
    {
        material?.SetOffset("_MainTex", texture1Offset);
        material?.SetOffset("_Texture2", texture2Offset);
    }
}
