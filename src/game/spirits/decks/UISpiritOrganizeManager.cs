namespace Quorel;

/// <summary>The base of the two windows in which decks are made. They show the same panels.</summary>
public abstract class UISpiritOrganizeManager : UISpiritListedManager<UISpiritOrganizeController>
{
    public UISpiritOrganizeController GetSpiritOrganizeController() => Controller;
}
