/// <summary>An obstacle that only one side can pass.</summary>
public sealed class CollisionObjectController : Component
{
    public GameConstants.TeamType teamType { get; set; }

    /// <summary>Whether the obstacle stops its own side as well.</summary>
    [Bound] public bool includeAllyTeam;

    public Collider? collisionCollider => field.Exists() ? field : field = Get<Collider>();
}
