/// <summary>Whom a costume can be shown on.</summary>
public sealed record AvatarPreviewPack(int playerIndex, PlayerInfo[] playerInfo, int sexNo);

/// <summary>A draw for things of the game, with its place in the shop.</summary>
public sealed record PaidShopGameGachaElementPack(PaidShopGameGachaElement paidShopElement, GameGachasElement gachaElement);

/// <summary>Something that the account holds for some time only, and how much of it.</summary>
public sealed record TimeLimitResourcePack(TimeLimitResourceElement element, TimeLimitResourceListResponsePacket.ResourceData packet);
