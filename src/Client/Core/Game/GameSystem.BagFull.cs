public sealed partial class GameSystem
{
    public GameEvent<bool> onBagFullStateChanged { get; } = new();

    /// <summary>Whether the bag is full. The server reports each change.</summary>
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
