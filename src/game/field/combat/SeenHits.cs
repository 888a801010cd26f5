namespace Quorel;

/// <summary>
/// Lets whoever an action strikes show it: how it hurts, what it brings, and how much it takes. All that was worked out before the
/// action began.
/// </summary>
internal static class SeenHits
{
    /// <param name="target">The figure of the player, or an enemy.</param>
    public static void Show(ActionCollisionData hit, SceneObject target)
    {
        if (!target.Exists()) return;
        if (target.Parent?.Parent?.Get<FieldPlayerManager>() is { } player)
        {
            if (hit.isDamageMotion) player.StartDamageAnimation();
            if (hit.isAddStatus) player.CreateAddStatusObject();
            player.CreateDamagePop();
        }
        else if (target.Get<FieldEnemyController>() is { } enemy)
        {
            enemy.ShowHit(hit);
        }
    }
}
