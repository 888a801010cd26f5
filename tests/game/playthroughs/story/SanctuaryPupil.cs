namespace Quorel.Tests.Game;

/// <summary>Does what the lessons of shrine, farm and mine ask for where a tap isn't enough.</summary>
internal sealed class SanctuaryPupil(Hands hands)
{
    public bool Practise() => Sight.Place == DefineScene.SCENE.SANCTUARY && (FillTeam() || Pull() || Confirm());

    /// <summary>Pulls up what is ripe in the farm or the mine.</summary>
    public bool Pull()
    {
        if (Sight.Shows("HokoraSetting") || Sight.IsSomebodySpeaking) return false;
        var ripe = Sight.All<SanctuarySlotController>().FirstOrDefault(static plot => plot.IsRipeShown);
        return Sight.PlaceOf(ripe?.Object) is { } place
            && hands.Stroke($"{ripe!.Object.Name} up", place, place - new Vector2(0, 80), place with { Y = 120 });
    }

    public bool Confirm() => hands.Tap("UI_Farm_Planting/Controller/Button_Decide", "UI_Spirit_Recipe/Controller/Button_Create");

    /// <summary>Carries the next spirit of the list to the next empty place.</summary>
    private bool FillTeam()
    {
        if (Playing.FindShown("UI_SpiritOrganize_List") is not { } list || Sight.Shows("UI_Tutorial_Cover")) return false;
        var places = Sight.All<UIDropControllerBase>()
            .Where(static place =>
                place.Object.Name.EndsWith("_Spirit") && Sight.MiddleOf(place.Object) is { X: > 0 and < 960, Y: > 0 and < 320 })
            .ToList();
        var empty = places.FindAll(static place => place.Object.GetBelow<UIButtonSpiritIconController>() is null);
        var spirit = list.GetAllBelow<UIButtonSpiritIconDragController>().ElementAtOrDefault(places.Count - empty.Count);
        return empty.Count > 0 && hands.Carry(spirit?.Object, empty[0].Object);
    }
}
