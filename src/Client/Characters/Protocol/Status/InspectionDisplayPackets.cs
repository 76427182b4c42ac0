/// <summary>The player has changed what it wears, and others may look at it.</summary>
public sealed class InspectionNotifyRequestPacket : EmptyRequestPacket;

/// <summary>Lets others see how strong the character is, or not.</summary>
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
