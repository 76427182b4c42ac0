/*
 * Registers the requests that improve items, remove improvements or ask for item status, each with
 * its response class and packet type. The runtime calls Register when the module is loaded, so no
 * call to it appears in the code. A new kind of request needs an entry here besides its two
 * classes.
 */
using System.Runtime.CompilerServices;
using static PacketType;

static class GrowthPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        // The first five responses derive from ItemGrowthResponse, so they report an amount of
        // improvement besides the result.
        PacketRegistry.Add<ItemBuildupRequest, ItemBuildupRespons>(PACKET_TYPE_ITEM_BUILDUP);
        // Unlike the request above, this one takes a list of items with amounts, and its response
        // can also return unused materials.
        PacketRegistry.Add<ItemBuildup2Request, ItemBuildup2Respons>(PACKET_TYPE_ITEM_BUILDUP2);
        PacketRegistry.Add<ItemLimitOverBuildUpRequest, ItemLimitOverBuildUpResponsePacket>(PACKET_TYPE_ITEM_LIMIT_OVER_BUILDUP);
        PacketRegistry.Add<ItemRefineUpRequestPacket, ItemRefineUpResponsePacket>(PACKET_TYPE_ITEM_REFINE_UP);
        PacketRegistry.Add<GrowSoulOrbBuildUpRequestPacket, GrowSoulOrbBuildUpResponsePacket>(PACKET_TYPE_GROW_SOULORB_BUILDUP);
        // This response has a success flag instead of an amount.
        PacketRegistry.Add<BuildArosalRequest, BuildArosalResponse>(PACKET_TYPE_AROSAL);
        PacketRegistry.Add<ItemTypeEnhancesRequest, ItemTypeEnhancesResponse>(PACKET_TYPE_ITEM_TYPE_ENHANCES);
        PacketRegistry.Add<MateriaOptionInheritRequest, MateriaOptionInheritResponse>(PACKET_TYPE_MATERIA_OPTION_INHERIT);
        PacketRegistry.Add<WeaponSlotInstallingRequest, WeaponSlotInstallingResponse>(PACKET_TYPE_WEAPON_SLOT_INSTALLING);
        PacketRegistry.Add<WeaponSlotLockReleaseRequest, WeaponSlotLockReleaseResponse>(PACKET_TYPE_WEAPON_SLOT_LOCK_RELEASE);
        PacketRegistry.Add<WeaponElementAddRequest, WeaponElementAddResponse>(PACKET_TYPE_WEAPON_ELEMENT_ADD);
        PacketRegistry.Add<WeaponElementStrRequest, WeaponElementStrResponse>(PACKET_TYPE_WEAPON_ELEMENT_STR);
        PacketRegistry.Add<WeaponElementRemoveRequest, WeaponElementRemoveResponse>(PACKET_TYPE_WEAPON_ELEMENT_REMOVE);
        // The six removal requests have the same content, just the ID of the item, because they
        // share one sealed Body. Only the packet type tells them apart, so if two constants were
        // swapped here, the messages would still be well-formed but ask for the wrong removal.
        PacketRegistry.Add<ArosalRemoveRequestPacket, ArosalRemoveResponsePacket>(PACKET_TYPE_AROUSAL_REMOVE);
        PacketRegistry.Add<LimitOverRemoveRequestPacket, LimitOverRemoveResponsePacket>(PACKET_TYPE_LIMIT_OVER_REMOVE);
        PacketRegistry.Add<RefineRemoveRequestPacket, RefineRemoveResponsePacket>(PACKET_TYPE_REFINE_REMOVE);
        PacketRegistry.Add<ArosalRemoveGainCaseItemRequestPacket, ArosalRemoveGainCaseItemResponsePacket>(PACKET_TYPE_AROUSAL_REMOVE_GAIN_CASE_ITEM);
        PacketRegistry.Add<LimitOverRemoveGainCaseItemRequestPacket, LimitOverRemoveGainCaseItemResponsePacket>(
            PACKET_TYPE_LIMIT_OVER_REMOVE_GAIN_CASE_ITEM);
        PacketRegistry.Add<RefineRemoveGainCaseItemRequestPacket, RefineRemoveGainCaseItemResponsePacket>(PACKET_TYPE_REFINE_REMOVE_GAIN_CASE_ITEM);
        PacketRegistry.Add<GetItemStatusRequest, GetItemStatusResponse>(PACKET_TYPE_ITEM_STATUSUP_INFO);
        PacketRegistry.Add<GetItemStatusListRequest, GetItemStatusInfoListResponse>(PACKET_TYPE_ITEM_STATUSUP_INFO_LIST);
    }
}
