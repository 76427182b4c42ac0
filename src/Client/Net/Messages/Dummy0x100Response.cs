public sealed class Dummy0x100Response : EmptyResponsePacket;
