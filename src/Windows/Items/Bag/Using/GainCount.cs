/// <summary>Counts the items that the player gets while this object exists.</summary>
sealed class GainCount : IDisposable
{
    readonly Dictionary<int, int> gains = [];

    public GainCount() => NetManager.inst.packetRecieveEvent += Take;

    public void Dispose() => NetManager.inst.packetRecieveEvent -= Take;

    /// <summary>Message that lists the gained items, one per line.</summary>
    public override string ToString() => string.Join('\n', gains.Select(gain => new ItemCountPair(gain.Key, gain.Value)));

    void Take(int paketType, ResponsePacket packet)
    {
        if (packet is MobdropResponsePacket drop)
            gains[drop.item_no] = gains.GetValueOrDefault(drop.item_no) + 1;
        else if (packet is OpenSomeSetBoxsResponsePacket boxes)
        {
            foreach (var gain in boxes.gainInfoS ?? [])
                gains[gain.itemNo] = gains.GetValueOrDefault(gain.itemNo) + gain.amount;
        }
    }
}
