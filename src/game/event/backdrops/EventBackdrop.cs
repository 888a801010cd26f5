namespace Quorel;

/// <summary>
/// A place of the game behind an event: built by whoever builds the place itself, without what belongs to playing there. It
/// stands below an object of its own and goes with that.
/// </summary>
internal abstract class EventBackdrop
{
    /// <summary>The object's name.</summary>
    public abstract string Name { get; }

    /// <summary>Asks for what the place needs.</summary>
    public abstract void Load(SceneObject root);

    /// <summary>Called as soon as everything is there that was asked for.</summary>
    /// <returns>Whether the place stands now; if not, it has asked for more.</returns>
    public abstract bool Build();

    public virtual void Update() { }

    /// <summary>Gives back what doesn't go with the object.</summary>
    public virtual void Release() { }
}
