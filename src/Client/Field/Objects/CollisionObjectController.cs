/// <summary>An obstacle that only one team can pass.</summary>
public sealed class CollisionObjectController : Component
{
    public GameConstants.TeamType teamType { get; set; }

    /// <summary>Whether the obstacle also blocks its own team.</summary>
    [Bound] public bool includeAllyTeam;

    public Collider? collisionCollider => field.Exists() ? field : field = Get<Collider>();
}
