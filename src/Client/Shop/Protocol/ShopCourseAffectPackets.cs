/// <summary>Asks the server to apply the paid plans of the account to the character.</summary>
public sealed class ShopCourseAffectRequest : EmptyRequestPacket;

public sealed class ShopCourseAffectResponse : ResultResponsePacket;
