/*
 * Tells PacketRegistry which response belongs to which shop request, and under which packet type.
 * The runtime calls Register when the assembly's module is initialized, so no other code has to
 * call it before packets are exchanged.
 */
using System.Runtime.CompilerServices;
using static PacketType;

static class ShopPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add<BuyRequestPacket, BuyResponsePacket>(PACKET_TYPE_BUY_ITEM);
        PacketRegistry.Add<SelRequestPacket, SelResponsePacket>(PACKET_TYPE_SEL_ITEM);
        PacketRegistry.Add<ShopProductConsumeRequest, ShopProductConsumeResponse>(PACKET_TYPE_SHOP_PRODUCT_CONSUME);
        PacketRegistry.Add<ShopRandomStatusProductGainRequest, ShopRandomStatusProductGainResponse>(PACKET_TYPE_SHOP_RANDOMSTATUSPRODUCT_GAIN);
        PacketRegistry.Add<ShopCourseAffectRequest, ShopCourseAffectResponse>(PACKET_TYPE_SHOP_COURSE_AFFECT);
    }
}
