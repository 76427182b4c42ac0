using System.Runtime.CompilerServices;
using static PacketType;

static class ShopPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add(PACKET_TYPE_BUY_ITEM, () => new BuyRequestPacket(), () => new BuyResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_SEL_ITEM, () => new SelRequestPacket(), () => new SelResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_SHOP_PRODUCT_CONSUME, () => new ShopProductConsumeRequest(), () => new ShopProductConsumeResponse());
        PacketRegistry.Add(PACKET_TYPE_SHOP_RANDOMSTATUSPRODUCT_GAIN, () => new ShopRandomStatusProductGainRequest(), () => new ShopRandomStatusProductGainResponse());
        PacketRegistry.Add(PACKET_TYPE_SHOP_COURSE_AFFECT, () => new ShopCourseAffectRequest(), () => new ShopCourseAffectResponse());
    }
}
