/// <summary>Confirms that the server has stored the state of auto-play.</summary>
public sealed class AutoHuntChageStatusResponse : ResultResponsePacket;
