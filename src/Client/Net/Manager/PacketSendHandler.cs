public delegate void PacketSendHandler(RequestPacket packet);
