namespace Quorel;

/// <summary>A moment of an action that only the character's own logic knows how to show.</summary>
[SavedRecord]
public sealed class ActionUniqueEffectData : ActionMoment
{
    public int targetType;

    public ActionUniqueEffectData()
    {
        effectPath = sePath = "";
        effectId = effectId_2 = seId = -1;
    }

    public ActionUniqueEffectData Clone() => (ActionUniqueEffectData)MemberwiseClone();
}
