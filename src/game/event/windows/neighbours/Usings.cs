// This one knows the real conversations; the real one of all, in the game's own namespace, goes before it.
global using VisitManager = Quorel.Borrowed.Talks.VisitManager;
