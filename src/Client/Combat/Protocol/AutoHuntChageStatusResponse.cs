/// <summary>The server knows whether auto-play runs.</summary>
public sealed class AutoHuntChageStatusResponse : ResultResponsePacket;
