using System.Runtime.CompilerServices;
using static PacketType;

static class PetPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add(PACKET_TYPE_PET_LISTING, () => new PetListingRequest(), () => new PetListingResponse());
        PacketRegistry.Add(PACKET_TYPE_PET_CHANGE_STATE, () => new PetChangeStateRequest(), () => new PetChangeStateResponse());
        PacketRegistry.Add(PACKET_TYPE_PET_GET_EFFECT, () => new PetGetStatusEffectRequest(), () => new PetGetStatusEffectResponse());
        PacketRegistry.Add(PACKET_TYPE_PET_MIX, () => new PetMixRequest(), () => new PetMixResponse());
        PacketRegistry.Add(PACKET_TYPE_PET_SELL, () => new PetSellRequest(), () => new PetSellResponse());
        PacketRegistry.Add(PACKET_TYPE_PET_DRAW_FROM_SHOP, () => new PetDrawAllFromShopRequest(), () => new PetDrawAllFromShopResponse());
        PacketRegistry.Add(PACKET_TYPE_PET_EQUPPING_STATE, null, () => new PetEquippingStateResponse());
        PacketRegistry.Add(PACKET_TYPE_PET_EVOLVE, () => new PetEvolveRequest(), () => new PetEvolveResponse());
        PacketRegistry.Add(PACKET_TYPE_PET_COLLECTION_LISTING, () => new PetCollectionListingRequest(), () => new PetCollectionListingResponse());
        PacketRegistry.Add(PACKET_TYPE_PET_DRAW_SPQCIAL_EVENT, () => new PetDrawSpecialEventRequest(), () => new PetDrawSpecialEventResponse());
        PacketRegistry.Add(PACKET_TYPE_PET_FEED_ITEM_UNIQUE, () => new PetFeedRequest(), () => new PetFeedResponse());
        PacketRegistry.Add(PACKET_TYPE_PET_CRYSTALLIZE, () => new PetCaseCrystallizeRequest(), () => new PetCaseCrystallizeResponse());
        PacketRegistry.Add(PACKET_TYPE_PET_RESTORE, () => new PetCaseRestoreRequest(), () => new PetCaseRestoreResponse());
        PacketRegistry.Add(PACKET_TYPE_PETCASE_LIST, () => new PetCaseListRequest(), () => new PetCaseListResponse());
        PacketRegistry.Add(PACKET_TYPE_PETCASE_GET_EFFECT, () => new PetCaseGetStatusEffectRequest(), () => new PetCaseGetStatusEffectResponse());
        PacketRegistry.Add(PACKET_TYPE_PET_CONVERT_ITEM, () => new PetConvertItemPacket(), () => new PetConvertItemResponsePacket());
        NetManager.AddSystemPacket<PetEquippingStateResponse>(PACKET_TYPE_PET_EQUPPING_STATE, Follow);
    }

    static void Follow(PetEquippingStateResponse news)
    {
        // No number says "no pet", so a player who puts one away comes into the field anew.
        if (SceneManager.inst.currentField is null || GlobalResources.instance.petsData.Find(news.pet_no) is null)
            return;
        FieldPlayerController? owner = news.seatNo == NetManager.inst.m_seatNo ? PlayerController.inst : SceneManager.opcManager.GetOPCBySeatId(news.seatNo);
        // Where the rules say as what everybody fights, pets have no part in it.
        if (owner.Exists() && PvController.m_inst?.IsUseFixedAvatar(owner.teamType) is not true)
            owner.TakePetNo = news.pet_no;
    }
}
