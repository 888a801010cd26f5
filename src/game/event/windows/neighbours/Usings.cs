// These know the real conversations; the real ones of all, in the game's own namespace, go before them.
global using VillagerManager = Quorel.Borrowed.Talks.VillagerManager;
global using VisitManager = Quorel.Borrowed.Talks.VisitManager;
