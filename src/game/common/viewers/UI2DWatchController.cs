/*
 * Shows one picture at a time and lets it be scrolled and enlarged between 1 and 2 times. The
 * three setters go through Show, which undoes what the last picture left in size, place, material
 * and scale. OnStep reads the fingers each frame and turns the change of their distance into
 * scale. Initialize must run first, because it measures the size that Show restores.
 */
namespace Quorel;

/// <summary>The picture of somebody, of a spirit or of a collected card. It can be drawn about, and two fingers enlarge it.</summary>
public sealed class UI2DWatchController : UIWindowController
{
    private const float SCALE_MAX = 2, SCALE_MIN = 1;

    /// <summary>Growth for each pixel by which the fingers part.</summary>
    private const float SCALE_MUL = 0.01f;

    [Child("Button_Close")] private readonly UIButtonControllerAndroidReturn mButtonControllerClose = null!;
    [Child("Scroll_View")] private readonly ScrollView mScrollRect = null!;
    [Child("Scroll_View/Picture")] private readonly Image mPicture = null!;
    private Vector2 mUsualSize;
    /// <summary>
    /// The distance in the last frame with two fingers, so that only the change since then counts.
    /// </summary>
    private float mPrePinchDistance;
    private bool mIsPinch;
    private float mScale = 1;

    public override void Initialize()
    {
        base.Initialize();
        mUsualSize = mPicture.Object.AddRect().Size;
    }

    public void SetButtonFunction(Action action) => mButtonControllerClose.SetListenerOnClick(action);

    public void SetRawImage_Card(int card_id)
    {
        string? path = CCardCollectionResourceData.GetData(CCardCollectionData.GetData(card_id).mResourceId).mResourcePath;
        // A card without a path, or whose resource is no texture, shows no picture.
        var card = string.IsNullOrEmpty(path) ? null : ResourceLoader.GetData(path) as Texture;
        Show(card is null ? null : Sprite.Over(card), null);
        // Must follow Show, which would set the size back to the usual one.
        if (card is not null) mPicture.UseNativeSize();
    }

    public void SetSpiritImage(int spirit_id) =>
        Show(UIManager.GetSpriteSpiritImage(spirit_id), UIManager.GetTextureAlphaSpiritImage(spirit_id));

    public void SetCharacterImage(int character_id) =>
        Show(UIManager.GetSpriteCharacterImage(character_id), UIManager.GetTextureAlphaCharacterImage(character_id));

    protected override void OnStep()
    {
        if (InputManager.GetTouchCount() == 2)
        {
            float distance = InputManager.GetPinchDistance();
            if (InputManager.IsPinchStart())
            {
                // Taking the present distance as the earlier one makes the first change 0, so the
                // picture doesn't jump.
                mPrePinchDistance = distance;
                SetPinch(true);
            }
            float change = distance - mPrePinchDistance;
            // Stored even when the change is ignored below, so a sudden leap isn't carried into
            // the next frame. On a screen 1000 wide, changes between 1 and 100 count, and 20 adds
            // 0.2 to the scale.
            mPrePinchDistance = distance;
            // Less is a trembling hand, more is a finger that has changed places.
            if (MathF.Abs(change) is > 0.001f * Screen.Width and < 0.1f * Screen.Width) SetScale(mScale + change * SCALE_MUL);
        }
        else if (mIsPinch && InputManager.GetTouchCount() == 0)
        {
            SetPinch(false);
        }
    }

    private void Show(Sprite? picture, Texture? mask)
    {
        var rect = mPicture.Object.AddRect();
        rect.Size = mUsualSize;
        rect.AnchoredPosition = Vector2.Zero;
        mPicture.Material = null;
        mPicture.ShowMasked(picture, mask);
        SetScale(SCALE_MIN);
    }

    private void SetScale(float scale)
    {
        // The clamped value is kept, so pinching on past a limit stores up nothing that must be
        // undone first.
        mScale = Math.Clamp(scale, SCALE_MIN, SCALE_MAX);
        mPicture.Object.LocalScale = new(mScale, mScale, 1);
    }

    /// <summary>While two fingers zoom, the picture stays where it is.</summary>
    private void SetPinch(bool b)
    {
        mIsPinch = b;
        mScrollRect.Horizontal = mScrollRect.Vertical = !b;
    }
}
