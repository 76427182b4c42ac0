/// <summary>The bag takes nothing more.</summary>
public sealed class BagFullIconNotifyResponsePacket : EmptyResponsePacket;

/// <summary>The bag has room again.</summary>
public sealed class BagFreeIconNotifyResponsePacket : EmptyResponsePacket;

/// <summary>Something did not fit into the bag.</summary>
public sealed class InventoryNotifyFullResponsePacket : EmptyResponsePacket;

/// <summary>The player may be told again when the bag is full.</summary>
public sealed class InventoryNotifyReduceResponsePacket : EmptyResponsePacket;
