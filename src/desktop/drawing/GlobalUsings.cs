global using Texture = Quorel.Engine.Texture;
