public delegate void PacketRecieveHandler(int paketType, ResponsePacket packet);
