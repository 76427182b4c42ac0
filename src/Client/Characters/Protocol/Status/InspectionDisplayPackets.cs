/// <summary>Tells the server that the player has changed equipment that other players can inspect.</summary>
public sealed class InspectionNotifyRequestPacket : EmptyRequestPacket;

/// <summary>Sets whether other players can see the character's combat power.</summary>
public sealed class InspectionDisplayRequestPacket(bool display) : RequestPacket
{
    public bool display = display;

    public override void Body(Codec c) => c.Bool(ref display);
}

public sealed class InspectionDisplayResponsePacket : ResultResponsePacket;

public sealed class InspectionDisplayFlagRequestPacket : EmptyRequestPacket;

public sealed class InspectionDisplayFlagResponsePacket : ResponsePacket
{
    public bool isRelease;

    public override void Body(Codec c) => c.Bool(ref isRelease);
}
