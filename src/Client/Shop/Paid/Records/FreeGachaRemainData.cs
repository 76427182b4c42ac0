/// <summary>How many draws cost nothing today.</summary>
public sealed class FreeGachaRemainData(int count)
{
    int _remainCount = count;

    /// <summary>Raised when the last one is gone, or when there are some again.</summary>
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
