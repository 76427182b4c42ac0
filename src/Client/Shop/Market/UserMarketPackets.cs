/*
 * Ties the request and response classes of the player market to their packet types. The module
 * initializer runs before other code of the module, so the types are registered before a market
 * request is built.
 */
using System.Runtime.CompilerServices;
using static PacketType;

static class UserMarketPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add<UserMarketRegistProductsRequest, UserMarketRegistProductsResponse>(PACKET_TYPE_AUCTION_SALES_START);
        PacketRegistry.Add<UserMarketUnRegistProductsRequest, UserMarketUnRegistProductsResponse>(PACKET_TYPE_AUCTION_SALES_FINISH);
        PacketRegistry.Add<UserMarketBuyProductsRequest, UserMarketBuyProductsResponse>(PACKET_TYPE_AUCTION_BUY);
        PacketRegistry.Add<UserMarketProductsSearchRequest, UserMarketProductsSearchResponse>(PACKET_TYPE_AUCTION_DISPLAY_LIST);
        // Only the request is registered, because its response has the same form as for
        // ItemInfoRequestPacket and has no class here.
        PacketRegistry.AddRequest<UserMarketItemDetailRequest>(PACKET_TYPE_AUCTION_ITEM_DETAIL);
        PacketRegistry.Add<UserMarketTransactionRequest, UserMarketTransactionRespons>(PACKET_TYPE_AUCTION_BID_LIST);
    }
}
