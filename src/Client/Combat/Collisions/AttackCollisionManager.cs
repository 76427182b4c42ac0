/// <summary>The volumes of running attacks. No skill makes any yet.</summary>
public sealed partial class AttackCollisionManager : IDisposable
{
    /// <summary>Raised for every enemy that one of them hits.</summary>
    public GameEvent<FieldPlayerController> onHitEvent { get; } = new();

    /// <summary>Runs once a frame.</summary>
    public void Update()
    {
    }

    /// <summary>Ends all of them; the next skill may make new ones.</summary>
    public void Dispose()
    {
    }
}
