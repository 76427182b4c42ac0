/// <summary>Takes the game from its logo to where the title can open.</summary>
public sealed partial class InitGameSystem : Component
{
    /// <summary>Set when all of it is done.</summary>
    public bool IsDoneInit { get; private set; }
}
