namespace Quorel;

/// <summary>Knows which spirit the finger takes along; the icons of a list or of a deck share one.</summary>
public sealed class UIButtonSpiritIconDragManager : Component
{
    private PlayerSpiritParameter mSpiritParam;

    /// <summary>Nothing is being dragged.</summary>
    public void Initialize() => mSpiritParam.Initialize();

    public void SetSpiritParam(PlayerSpiritParameter spirit_param) => mSpiritParam = spirit_param;

    public PlayerSpiritParameter GetSpiritParam() => mSpiritParam;

    public bool IsPicked() => mSpiritParam.mSpiritId > 0;
}
