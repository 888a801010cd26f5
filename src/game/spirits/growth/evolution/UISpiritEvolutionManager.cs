namespace Quorel;

/// <summary>The base of the two windows in which spirits evolve. They show the same panels.</summary>
public abstract class UISpiritEvolutionManager : UISpiritListedManager<UISpiritEvolutionController>
{
    protected const string Template = DefineResource.PATH_PREFAB_UI_SPIRIT + "UI_SpiritEvolution";

    public UISpiritEvolutionController GetSpiritEvolutionController() => Controller;
}
