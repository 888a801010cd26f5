/*
 * Keeps one choice with its count and writes both to the label. The choice comes from two sides:
 * OnStep polls the toggle that is on in the tray, and Take is called when goods are dropped on the
 * label. Both end in Choose, which goes on to SetCount, where the count is limited and the buttons
 * are switched.
 */
namespace Quorel.Gallery;

/// <summary>Shows the chosen goods on a label, counts how many are wanted, and sells them.</summary>
public sealed class Shop : Component
{
    private const int Most = 99;

    /// <summary>The label with all that is said about the choice.</summary>
    public SceneObject? Label;
    public Image? Icon;
    public Text? Name, Note, Count, Sum, Purse;
    public Button? Fewer, More, Buy;
    public ToggleGroup? Tray;
    public ParticleSystem? Confetti;
    public int Money = 1860;

    private Goods? chosen;
    private int count = 1;
    /// <summary>
    /// Language of the label's present words; when Text.Language differs, OnStep writes them anew
    /// and keeps the count.
    /// </summary>
    private TextLanguage shown;

    /// <summary>Chooses goods, or one more of those that are chosen already.</summary>
    public void Take(Goods goods)
    {
        count = goods.Is(chosen) ? count + 1 : 1;
        goods.Get<Toggle>()!.IsOn = true;
        // Sets chosen at once, so that the next OnStep doesn't take the goods for a new choice and
        // put the count back to 1.
        Choose(goods);
    }

    protected override void OnEnabled() => Confetti?.Clear();

    protected override void OnStart()
    {
        Fewer!.Clicked += () => SetCount(count - 1);
        More!.Clicked += () => SetCount(count + 1);
        Buy!.Clicked += Sell;
        ShowPrices();
    }

    protected override void OnStep()
    {
        var goods = Tray!.Chosen?.Get<Goods>();
        if (!goods.Exists() || (goods.Is(chosen) && shown == Text.Language)) return;
        if (!goods.Is(chosen)) count = 1;
        Choose(goods);
    }

    private void Choose(Goods goods)
    {
        chosen = goods;
        shown = Text.Language;
        Icon!.Sprite = goods.Icon!.Sprite;
        Name!.Value = goods.Name!.Value;
        Note!.Value = shown == TextLanguage.Japanese ? goods.Jp : goods.En;
        SetCount(count);
    }

    private void SetCount(int wanted)
    {
        count = Math.Clamp(wanted, 1, Most);
        int sum = chosen!.Price * count;
        Count!.Value = count.ToString();
        Sum!.Value = sum.ToString("#,0");
        Purse!.Value = Money.ToString("#,0");
        Fewer!.Interactable = count > 1;
        More!.Interactable = count < Most;
        // With 1,860 in the purse, six at 300 make 1,800 and can be bought; seven make 2,100 and
        // can't.
        Buy!.Interactable = sum <= Money;
    }

    private void Sell()
    {
        // Comes before SetCount and ShowPrices, which both judge by the money that is left.
        Money -= chosen!.Price * count;
        Confetti!.Play();
        SetCount(1);
        ShowPrices();
    }

    private void ShowPrices()
    {
        foreach (var goods in Tray!.Object.GetAllBelow<Goods>()) goods.ShowPrice(Money);
    }
}
