/// <summary>Newer version of the response to the request to enter a map. It also contains the destinations of portals.</summary>
public sealed class MobfieldInResponseV2 : MobfieldInResponse
{
    protected override Record<ExtendFieldInfoPacket.PortalInfo> Portal => ExtendFieldInfoPacket.PortalV2;
}
