namespace Quorel;

/// <summary>Notices when the player taps a villager in a room: the finger goes down and up again on somebody.</summary>
public sealed class VillagerTouch
{
    private string mPushObjectTag = "";

    /// <summary>Who has been tapped in this frame, if anybody; to be called in every frame in which it matters.</summary>
    public Collider? Take()
    {
        if (InputManager.GetTouchInfo(0).mState == InputManager.TOUCH_STATE.PUSH && TouchFunctions.GetTouchedRaycastHit(out var pushed))
            mPushObjectTag = pushed.Object.Tag;
        if (!InputManager.IsClick(0) || !TouchFunctions.GetTouchedRaycastHit(out var hit)) return null;
        if (mPushObjectTag != TownObjectData.TOWN_OBJECT_TAG || hit.Object.Tag != TownObjectData.TOWN_OBJECT_TAG) return null;
        mPushObjectTag = "";
        return hit.Object.Get<TownObjectData>() is { mObjectSpecies: TownObjectData.OBJECT_SPECIES.NPC } ? hit.Collider : null;
    }
}
