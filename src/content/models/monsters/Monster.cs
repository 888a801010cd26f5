namespace Quorel.Content;

/// <summary>
/// A creature of the sewing box, about 1 high, looking along z: a family, its colours, its element and its mood.
/// </summary>
public sealed class Monster
{
    public MonsterKind Kind { get; set; }

    public Colour Body { get; set; } = Paints.Wood;

    /// <summary>Colour of what it wears or carries: thimble, wool, wooden rings, clasp.</summary>
    public Colour Second { get; set; } = Paints.Stone;

    public Sign Sign { get; set; }

    public Mood Mood { get; set; }

    public float Size { get; set; } = 1;

    public void Build(Model model)
    {
        var hips = new Vector3(0, 0.25f, 0);
        var rig = new Rig(model, Size, hips);
        using var frame = model.Shapes.In(rig.Reference.Local);
        switch (Kind)
        {
            case MonsterKind.Thimble: new ThimbleKnight(this, model, rig).Build(); break;
            case MonsterKind.Snail: new WoolSnail(this, model, rig).Build(); break;
            case MonsterKind.Lantern: new PaperLantern(this, model, rig).Build(); break;
            case MonsterKind.Purse: new SnapPurse(this, model, rig).Build(); break;
        }
    }
}

public enum MonsterKind { Thimble, Snail, Lantern, Purse }

/// <summary>What grows, burns or drips on top of it.</summary>
public enum Sign { None, Leaf, Flame, Drop, Star, Bolt }

public enum Mood { Cross, Friendly, Sulky, Winking }
