namespace Quorel.Content;

/// <summary>
/// A person of the toy town, 1 high, looking along z. One recipe for everybody: hair, hat, clothes, things worn and held and
/// colours tell them apart.
/// </summary>
public sealed class Figure
{
    public Colour Skin { get; set; } = Paints.Parse("skin-fair");

    public Hair Hair { get; set; } = Hair.Short;

    public Colour HairColour { get; set; } = Paints.DarkWood;

    public Hat Hat { get; set; }

    public Colour HatColour { get; set; } = Paints.Honey;

    public Clothes Clothes { get; set; } = Clothes.Shirt;

    public Colour Top { get; set; } = Paints.Coral;

    public Colour Bottom { get; set; } = Paints.Night;

    public Colour Shoes { get; set; } = Paints.DarkWood;

    /// <summary>Colour of what is added: belts, scarves, ribbons, hems.</summary>
    public Colour Accent { get; set; } = Paints.Honey;

    public Wear Wears { get; set; }

    public Face Face { get; set; }

    public Mouth Mouth { get; set; }

    public Ears Ears { get; set; }

    public Held Holds { get; set; }

    /// <summary>How far the right arm, which holds things, stands off the body, in degrees.</summary>
    public float Arm { get; set; } = 22;

    /// <summary>How far it reaches forward.</summary>
    public float Reach { get; set; }

    public float Width { get; set; } = 1;

    /// <summary>Children are smaller.</summary>
    public float Size { get; set; } = 1;

    public void Build(Model model)
    {
        var rig = new FigureRig(model, Size);
        using var frame = model.Shapes.In(rig.Reference.Local);
        new FigureBody(this, model, rig).Build();
        new FigureHead(this, model, rig).Build();
        rig.PlacePoints();
    }
}

/// <summary>How the hair is cut.</summary>
public enum Hair { Short, Side, Bob, Long, Bun, Buns, Pony, Braids, Curls, Spiky, Wreath, Bald }

public enum Hat { None, Straw, Beanie, Pointed, Beret, Chef, Acorn, Scarf, Flowers, Paper, Cap, Feather, Hood, Nightcap, Helmet }

/// <summary>A sheet makes a ghost without legs, feathers make a duck.</summary>
public enum Clothes { Shirt, Stripes, Dungarees, Dress, Robe, Sheet, Feathers }

public enum Mouth { Smile, Round, Cat, Grin, Flat, Beak }

/// <summary>A person's own ears, none, or those of an animal hood or costume.</summary>
public enum Ears { Own, None, Rabbit, Cat, Frog, Bear }

/// <summary>What a figure carries in its right hand.</summary>
public enum Held { None, Balloon, Basket, Broom, Rod, Sword, Staff, Flower, Lantern, Book }

/// <summary>Things over the clothes.</summary>
[Flags]
public enum Wear { None, Belt = 1, Apron = 2, Buttons = 4, Scarf = 8, Collar = 16, Cape = 32, Backpack = 64, Vest = 128 }

/// <summary>Things on the face.</summary>
[Flags]
public enum Face { Plain, Glasses = 1, Moustache = 2, Beard = 4, Brows = 8, Nose = 16, Sleepy = 32 }
