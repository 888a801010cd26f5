namespace Quorel;

/// <summary>A component that takes hold of its object in a call of its own, before it is used.</summary>
public interface IInitialized
{
    void Initialize();
}
