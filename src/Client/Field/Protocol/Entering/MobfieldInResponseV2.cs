/// <summary>Newer form of the response to entering a field. Its portals contain their destinations.</summary>
public sealed class MobfieldInResponseV2 : MobfieldInResponse
{
    protected override Record<ExtendFieldInfoPacket.PortalInfo> Portal => ExtendFieldInfoPacket.PortalV2;
}
