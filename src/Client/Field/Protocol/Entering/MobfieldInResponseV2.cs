/// <summary>The newer form of the same answer, whose portals know where they lead.</summary>
public sealed class MobfieldInResponseV2 : MobfieldInResponse
{
    protected override Record<ExtendFieldInfoPacket.PortalInfo> Portal => ExtendFieldInfoPacket.PortalV2;
}
