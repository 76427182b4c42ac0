/// <summary>Number of free draws that are left today.</summary>
public sealed class FreeGachaRemainData(int count)
{
    int _remainCount = count;

    /// <summary>Raised when the last free draw is used, or when there are new ones.</summary>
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
