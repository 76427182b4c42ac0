/// <summary>Confirms that the server has stored the mode of auto-play.</summary>
public sealed class AutoHuntChageStatusResponse : ResultResponsePacket;
