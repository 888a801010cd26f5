global using Quorel.Borrowed;
