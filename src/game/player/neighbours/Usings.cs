// What neighbouring areas will bring themselves. Their own types, standing in the game's namespace, take the place of these
// without any change elsewhere.
global using Quorel.Borrowed;
