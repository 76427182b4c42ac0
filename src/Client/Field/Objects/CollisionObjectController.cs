/// <summary>Something in the way that one side can pass.</summary>
public sealed class CollisionObjectController : Component
{
    public GameConstants.TeamType teamType { get; set; }

    /// <summary>It stops its own side, too.</summary>
    [Bound] public bool includeAllyTeam;

    public Collider? collisionCollider => field.Exists() ? field : field = Get<Collider>();
}
