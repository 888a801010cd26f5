namespace Quorel;

/// <summary>
/// A component of which only one may exist. Anyone reaches it through <see cref="Instance"/>; a second removes itself.
/// </summary>
public abstract class SingletonComponent<T> : Component where T : SingletonComponent<T>
{
    private static T? instance;

    public static T? Instance
    {
        get
        {
            if (instance.Exists()) return instance;
            instance = Scene.Get<T>();
            if (instance is null) Log.Warning(typeof(T).FullName + " is nothing");
            return instance;
        }
    }

    protected override void OnCreated() => CheckInstance();

    /// <summary>Who is gone must not hold the place that he stood in.</summary>
    protected override void OnRemoved()
    {
        if (ReferenceEquals(instance, this)) instance = null;
    }

    /// <summary>Whether this is the one instance; it takes the place if it is free.</summary>
    protected bool CheckInstance()
    {
        // A component that is created on a hidden or disabled object isn't found by searching.
        if (!instance.Exists()) instance = Scene.Get<T>() ?? (T)this;
        if (this.Is(instance)) return true;
        Destroy();
        return false;
    }
}
