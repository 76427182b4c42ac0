public sealed partial class GameSystem
{
    public GameEvent<bool> onBagFullStateChanged { get; } = new();

    /// <summary>Whether the bag takes nothing more. The server says when that changes.</summary>
    public bool isBagFull
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            onBagFullStateChanged.Raise(value);
        }
    }
}
