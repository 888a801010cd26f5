namespace Quorel;

/// <summary>The puff of smoke in which something turns up. It stays with its cell, but isn't cut off at the list's edge.</summary>
[Template(Template)]
public sealed class UIFieldResultSmokeController : UIWindowController
{
    public const string Template = DefineResource.PATH_PREFAB_UI_FIELD + "UI_Field_ResultSmoke";

    [Child] private readonly UIAnimator mAnimator = null!;
    private SceneObject mParentObject = null!;

    /// <param name="parent_object">The cell in which it puffs.</param>
    public void SetParentObject(SceneObject parent_object) => mParentObject = parent_object;

    public void PlayAnimation()
    {
        Follow();
        mAnimator.Play("UI_Field_ResultSmoke_Controller_In", 0, 0);
    }

    public float GetAnimationNormalizedTime() => mAnimator.NormalisedTime;

    protected override void OnLateStep() => Follow();

    private void Follow()
    {
        if (mParentObject.Exists()) Object.Position = mParentObject.Position;
    }
}
