namespace Quorel.Borrowed;

/// <summary>The notice of a new level of friendship. Without it the villager says so at once.</summary>
public abstract class UILovelityLevelUpManager : UIClassBase
{
    public abstract UILovelityLevelUpController GetLevelUpController();
}

public abstract class UILovelityLevelUpController : Component
{
    public abstract void Open();

    public abstract void SetCharacterIcon(int character_id);

    public abstract void SetLevelUp(int past_level, int post_level);

    public abstract bool IsWait();
}

/// <summary>The gauge of a friendship. Until it can run, it shows what has become of it at once.</summary>
public sealed class UILoveGaugeController : Component
{
    private Text? left, relation;
    private Image? gauge;

    public void Initialize() { }

    public void SetTextLoveLevel(Text text) { }

    public void SetImageLoveExpGauge(Image image) => gauge = image;

    public void SetTextLoveExpGauge(Text text) => left = text;

    public void SetTextRelation(Text text) => relation = text;

    public void SetCharacterId(int character_id) { }

    public void SetStatus(PlayerLoveParameter love_param) => Show(love_param);

    public void SetStatusAfter(PlayerLoveParameter love_param) => Show(love_param);

    public void SetStateLoveMove() { }

    public void ResetGainedExp() { }

    public bool IsWait() => true;

    public bool IsLevelUp() => false;

    private void Show(in PlayerLoveParameter love)
    {
        int need = CCharacterLovelityData.GetData(love.GetLovelityLevel()).mLovelityNeedExp;
        if (gauge.Exists()) gauge.Fill = need > 0 ? (float)love.mExp / need : 1;
        if (left.Exists()) left.Value = UIManager.GetCommonUIText(CCommonUiText.COMMON_UI_TEXT.ID_UI_TEXT_0000008) + (need - love.mExp);
        if (relation.Exists()) relation.Value = Names.Friendship(love.GetLovelityLevel()) ?? "";
    }
}
