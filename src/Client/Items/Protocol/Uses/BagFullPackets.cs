/// <summary>The bag is full.</summary>
public sealed class BagFullIconNotifyResponsePacket : EmptyResponsePacket;

/// <summary>The bag has room again.</summary>
public sealed class BagFreeIconNotifyResponsePacket : EmptyResponsePacket;

/// <summary>An item did not fit into the bag.</summary>
public sealed class InventoryNotifyFullResponsePacket : EmptyResponsePacket;

/// <summary>The bag has room again, so that the player may be warned the next time it is full.</summary>
public sealed class InventoryNotifyReduceResponsePacket : EmptyResponsePacket;
