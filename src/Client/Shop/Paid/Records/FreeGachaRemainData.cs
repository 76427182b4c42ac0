/// <summary>Number of free prize draws that the player can still make today.</summary>
public sealed class FreeGachaRemainData(int count)
{
    int _remainCount = count;

    /// <summary>Raised when the last free prize draw is used, and when new ones become available.</summary>
    public GameEvent<bool> onSpinChanged { get; } = new();

    public bool isRemaining => _remainCount > 0;

    public int remainCount
    {
        get => _remainCount;
        set
        {
            var was = isRemaining;
            _remainCount = value;
            if (isRemaining != was)
                onSpinChanged.Raise(isRemaining);
        }
    }
}
