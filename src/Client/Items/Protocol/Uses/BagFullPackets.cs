/// <summary>Reports that the bag is full.</summary>
public sealed class BagFullIconNotifyResponsePacket : EmptyResponsePacket;

/// <summary>Reports that the bag has free space again.</summary>
public sealed class BagFreeIconNotifyResponsePacket : EmptyResponsePacket;

/// <summary>Reports that an item did not fit into the bag.</summary>
public sealed class InventoryNotifyFullResponsePacket : EmptyResponsePacket;

/// <summary>Reports that the bag has free space again. The client may then warn the player the next time it is full.</summary>
public sealed class InventoryNotifyReduceResponsePacket : EmptyResponsePacket;
