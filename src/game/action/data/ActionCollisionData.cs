namespace Quorel;

/// <summary>A hit on the targets of an action.</summary>
[SavedRecord]
public sealed class ActionCollisionData : ActionMoment
{
    public int attribute;

    /// <summary>Each target that is hit shows how it hurts.</summary>
    public bool isDamageMotion;

    /// <summary>Each target that is hit shows the statuses that it got.</summary>
    public bool isAddStatus;

    public bool isHideEffect;

    public ActionCollisionData Clone() => (ActionCollisionData)MemberwiseClone();
}
