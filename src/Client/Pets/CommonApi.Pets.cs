public partial class CommonApi
{
    public static TaskHandle PetListingStart(Action<PetData[]> dst) =>
        NetManager.inst.ExchangePacket<PetListingResponse>(reply => dst(reply.pets ?? []), new PetListingRequest());

    /// <summary>Requests the data of one of the player's pets; calls back with null if it no longer exists.</summary>
    public static TaskHandle GetPetInfoStart(Action<PetData?> dst, long uid) => PetListingStart(pets =>
    {
        var at = Array.FindIndex(pets, pet => pet.pet_uid == uid);
        dst(at < 0 ? null : pets[at]);
    });

    public static TaskHandle PetChangeTakingStart(Action<ServerApiResult> dst, long pet_uid, int state) =>
        Ask<PetChangeStateResponse>(dst, new PetChangeStateRequest(pet_uid, null, state));

    public static TaskHandle PetChangeLockStart(Action<ServerApiResult> dst, long pet_uid, bool state) =>
        Ask<PetChangeStateResponse>(dst, new PetChangeStateRequest(pet_uid, state, null));

    /// <summary>Requests the bonuses that one of the player's pets gives.</summary>
    public static TaskHandle PetGetStatusEffectStart(Action<PetGetStatusEffectResponse.Info?> dst, long pet_uid) =>
        PetGetStatusEffectStart(dst, new PetGetStatusEffectRequest(pet_uid, 0, 0));

    /// <summary>Requests the bonuses that a kind of pet gives at a certain level.</summary>
    public static TaskHandle PetGetStatusEffectStart(Action<PetGetStatusEffectResponse.Info?> dst, int pet_no, int pet_lv) =>
        PetGetStatusEffectStart(dst, new PetGetStatusEffectRequest(0, pet_no, pet_lv));

    /// <summary>Uses up pets to raise the level of another pet.</summary>
    public static TaskHandle PetMixStart(Action<ServerApiResult, bool> dst, long pet_uid, long[] cost_pet_uidS) =>
        NetManager.inst.ExchangePacket<PetMixResponse>(reply => dst(reply.result, reply.critical_suc), new PetMixRequest(pet_uid, cost_pet_uidS, calc_only: false));

    /// <summary>
    /// Requests a preview of using up pets to raise another pet: the new level, the experience and the price. No pets are used up.
    /// </summary>
    public static TaskHandle PetMixCalcStart(Action<ServerApiResult, int, int, int> dst, long pet_uid, long[] cost_pet_uidS) =>
        NetManager.inst.ExchangePacket<PetMixResponse>(reply => dst(reply.result, reply.after_lv, reply.gain_exp, reply.cost_money),
            new PetMixRequest(pet_uid, cost_pet_uidS, calc_only: true));

    public static TaskHandle PetSellStart(Action<ServerApiResult, int> dst, long[] pet_uidS) =>
        NetManager.inst.ExchangePacket<PetSellResponse>(reply => dst(reply.result, reply.sum_price), new PetSellRequest(pet_uidS));

    public static TaskHandle PetSellStart(Action<ServerApiResult> dst, long pet_uid) => PetSellStart((result, _) => dst(result), [pet_uid]);

    public static TaskHandle PetDrawAllFromShopStart(Action<ServerApiResult> dst) => Ask<PetDrawAllFromShopResponse>(dst, new PetDrawAllFromShopRequest());

    public static TaskHandle PetEvolveStart(Action<ServerApiResult> dst, long pet_uid) => Ask<PetEvolveResponse>(dst, new PetEvolveRequest(pet_uid));

    public static TaskHandle PetCollectionListingStart(Action<PetCollectionData[]> dst) =>
        NetManager.inst.ExchangePacket<PetCollectionListingResponse>(reply => dst(reply.pets ?? []), new PetCollectionListingRequest());

    public static TaskHandle PetDrawFromSpecialEventStart(Action<ServerApiResult> dst, int pet_no) =>
        Ask<PetDrawSpecialEventResponse>(dst, new PetDrawSpecialEventRequest(pet_no));

    public static TaskHandle PetFeedStart(Action<ServerApiResult> dst, long pet_uid, MinimumItemInfo[] cost_itemS) =>
        Ask<PetFeedResponse>(dst, new PetFeedRequest(pet_uid, cost_itemS));

    public static TaskHandle PetConvertItemStart(Action<ServerApiResult> dst, long pet_uid) =>
        Ask<PetConvertItemResponsePacket>(dst, new PetConvertItemPacket(pet_uid));

    public static TaskHandle PetCaseCrystallize(Action<PetCaseCrystallizeResponse> dst, long pet_uid, int targetIndex = -1) =>
        NetManager.inst.ExchangePacket(dst, new PetCaseCrystallizeRequest(pet_uid, targetIndex));

    public static TaskHandle PetCaseRestore(Action<PetCaseRestoreResponse> dst, long pet_uid) =>
        NetManager.inst.ExchangePacket(dst, new PetCaseRestoreRequest(pet_uid));

    public static TaskHandle GetPetCaseStatusStart(Action<PetCaseGetStatusEffectResponse> dst) =>
        NetManager.inst.ExchangePacket(dst, new PetCaseGetStatusEffectRequest());

    /// <summary>Requests the maximum number of pets that an account can have.</summary>
    public static TaskHandle PetGetBoxLimitStart(Action<int> dst) => GameCommandApi.CallCommand(answer => dst(answer.Int(0)), "GetPetLimit");

    /// <summary>Requests the number of pets that the account has, and the maximum.</summary>
    public static TaskHandle PetGetBoxAmountStart(Action<int, int> dst) => GameCommandApi.CallCommand(answer => dst(answer.Int(0), answer.Int(1)), "GetPetAmount");

    static TaskHandle PetGetStatusEffectStart(Action<PetGetStatusEffectResponse.Info?> dst, PetGetStatusEffectRequest request) =>
        InTurn("CommonApi::PetGetStatusEffectStart", () => NetManager.inst.ExchangePacket<PetGetStatusEffectResponse>(reply => dst(reply.info), request));
}
