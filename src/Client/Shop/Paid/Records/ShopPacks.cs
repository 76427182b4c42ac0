/// <summary>Characters that can model a costume in its preview.</summary>
public sealed record AvatarPreviewPack(int playerIndex, PlayerInfo[] playerInfo, int sexNo);

/// <summary>A draw that is paid with items, with its place in the paid shop.</summary>
public sealed record PaidShopGameGachaElementPack(PaidShopGameGachaElement paidShopElement, GameGachasElement gachaElement);

/// <summary>A time-limited resource of the account, with its amount.</summary>
public sealed record TimeLimitResourcePack(TimeLimitResourceElement element, TimeLimitResourceListResponsePacket.ResourceData packet);
