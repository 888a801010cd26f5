namespace Quorel;

/// <summary>The part of a result that tells how fond somebody has grown of the player.</summary>
public sealed class UIResultLoveController : UIWindowController
{
    [Child("/Text_Love")] private readonly Text mTextLove = null!;
    [Child("/Text_Relation")] private readonly Text mTextRelation = null!;
    [Child("/Gauge/Gauge_Love")] private readonly Image mGaugeLove = null!;
    [Child("/Gauge/Text_ExperiencePoint")] private readonly Text mTextExperiencePoint = null!;
    [Child("/")] private readonly UILoveGaugeController mUILoveGaugeController = null!;

    public UILoveGaugeController Gauge => mUILoveGaugeController;

    public override void Initialize()
    {
        base.Initialize();
        mUILoveGaugeController.SetImageLoveExpGauge(mGaugeLove);
        mUILoveGaugeController.SetTextLoveExpGauge(mTextExperiencePoint);
        mUILoveGaugeController.SetTextRelation(mTextRelation);
    }

    /// <summary>Shows what is gained. How things stand, the gauge says.</summary>
    public void Show(int lovelity) => mTextLove.Value = lovelity.ToString();
}
