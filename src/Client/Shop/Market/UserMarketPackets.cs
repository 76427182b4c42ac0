using System.Runtime.CompilerServices;
using static PacketType;

static class UserMarketPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add(PACKET_TYPE_AUCTION_SALES_START, () => new UserMarketRegistProductsRequest(), () => new UserMarketRegistProductsResponse());
        PacketRegistry.Add(PACKET_TYPE_AUCTION_SALES_FINISH, () => new UserMarketUnRegistProductsRequest(), () => new UserMarketUnRegistProductsResponse());
        PacketRegistry.Add(PACKET_TYPE_AUCTION_BUY, () => new UserMarketBuyProductsRequest(), () => new UserMarketBuyProductsResponse());
        PacketRegistry.Add(PACKET_TYPE_AUCTION_DISPLAY_LIST, () => new UserMarketProductsSearchRequest(), () => new UserMarketProductsSearchResponse());
        PacketRegistry.Add(PACKET_TYPE_AUCTION_ITEM_DETAIL, () => new UserMarketItemDetailRequest(), null);
        PacketRegistry.Add(PACKET_TYPE_AUCTION_BID_LIST, () => new UserMarketTransactionRequest(), () => new UserMarketTransactionRespons());
    }
}
