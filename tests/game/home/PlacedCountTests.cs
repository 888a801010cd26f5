namespace Quorel.Tests.Game;

/// <summary>The record counts as placed what stands in the rooms.</summary>
public sealed class PlacedCountTests(SettledGame<DecoratorStage> game) : IClassFixture<SettledGame<DecoratorStage>>
{
    [Fact]
    public void WhatIsPlacedPutAwayAndBroughtBackIsCountedRight()
    {
        string road = File.ReadAllText(Path.Combine(WholeGame.Source, "../tests/roads/decorating.road"));
        game.Play(string.Join('\n', road.Split('\n').SkipWhile(static line => !line.StartsWith("tap BuildingAnchor"))
            .Where(static line => !line.StartsWith("shot"))));

        var player = PlayerManager.GetPlayerDataManager()!;
        var room = player.GetPlayerData().mFurnitureLayoutRoom1F;
        int[] standing = [.. room.mLayout!.Values.Concat(room.mLayoutChip!.Values).Select(static cell => cell.FurnitureId)];
        int[] pieces = [2800, 2802, 2810, 2813, 2814, 2815, 2816, 2831];
        Assert.Contains(standing, pieces.Contains);
        Assert.Equal(pieces.Select(piece => standing.Count(id => id == piece)),
            pieces.Select(piece => player.GetLayoutObjectNumOnlyPlaced(piece, 0) + player.GetLayoutObjectNumOnlyPlaced(piece, 1)));
    }
}
