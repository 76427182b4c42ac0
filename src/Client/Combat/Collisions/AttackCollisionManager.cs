/// <summary>The volumes of running attacks. No skill makes any yet.</summary>
public sealed partial class AttackCollisionManager : IDisposable
{
    public void Update()
    {
    }

    public void Dispose()
    {
    }
}
