// Where other areas have borrowed the same class with less in it, these go first; the real ones, in the game's own namespace,
// go before all.
global using EventOccurrenceManager = Quorel.Borrowed.Town.EventOccurrenceManager;
global using ItemShopWindowManager = Quorel.Borrowed.Town.ItemShopWindowManager;
global using LayoutObjectPlacement = Quorel.Borrowed.Town.LayoutObjectPlacement;
global using TutorialManager = Quorel.Borrowed.Town.TutorialManager;
