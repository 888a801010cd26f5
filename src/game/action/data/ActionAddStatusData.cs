namespace Quorel;

/// <summary>The moment at which an action gives its targets a status.</summary>
[SavedRecord]
public sealed class ActionAddStatusData : ActionMoment
{
    public int statusID;
    public bool isHideEffect;

    public ActionAddStatusData() => effectPath = "";

    public ActionAddStatusData Clone() => (ActionAddStatusData)MemberwiseClone();
}
