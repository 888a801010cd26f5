/*
 * Fills one cell of the egg row with the pictures of a land's egg and switches its animation on or
 * off. SetEgg finds the pictures through the land's resource row. UIWorldEggController compares
 * the index stored there with its chosen one to decide which cell moves.
 */
namespace Quorel;

/// <summary>An egg in the row; the chosen one moves.</summary>
public sealed class UIButtonWorldEggController : UIWindowController
{
    [Child] private readonly UIAnimator mAnimator = null!;
    [Child("Icon_Egg")] private readonly RawImage mRawImage = null!;

    private int mIndex, mLandId;

    public int GetIndex() => mIndex;

    public int GetLandId() => mLandId;

    /// <param name="index">Its place in the row.</param>
    public void SetEgg(int index, int land_id)
    {
        (mIndex, mLandId) = (index, land_id);
        var pictures = CWorldLandResourceData.GetData(CWorldLandData.GetData(land_id).mLandResourceId);
        mRawImage.Picture = ResourceLoader.GetData(pictures.mEggTexturePath) as Texture;
        if (ResourceLoader.GetData(pictures.mEggMaskTexturePath) is not Texture mask) return;
        // Works on a copy, so that this egg's mask isn't written into a material that other images
        // may use.
        mRawImage.Material = mRawImage.Material?.Copy() ?? new Material("Masked");
        mRawImage.Material.SetTexture("_MaskTex", mask);
    }

    public void PlayAnimation() => mAnimator.Speed = 1;

    public void StopAnimation() => mAnimator.Speed = 0;
}
