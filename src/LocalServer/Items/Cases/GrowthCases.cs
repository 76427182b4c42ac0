using static ItemElement;
using static ServerApiResult;

namespace LocalServer;

/// <summary>
/// Three cases for items that carry bonuses from awakening, refining or exceeding the level limit. They are only used if the tables keep
/// these bonuses in separate items instead of the gear itself.
/// </summary>
public sealed class GrowthCases : Feature
{
    const int Places = 5;

    public static readonly StatusCase Arousals = Of("Arousal", NewItemSubKind.AROUSAL_CASE_ITEM, kind => kind.isArousalCase);
    public static readonly StatusCase LimitOvers = Of("LimitOver", NewItemSubKind.LIMITOVER_CASE_ITEM, kind => kind.isLimitoverCase);
    public static readonly StatusCase Refinements = Of("Refine", NewItemSubKind.REFINE_CASE_ITEM, kind => kind.isRefineCase);

    public GrowthCases(Server server) : base(server)
    {
        OnPlayer<ArousalCaseMarkingRequestPacket>((player, request) => AnswerAndUpdate<ArousalCaseMarkingResponsePacket>(player, PutIn(Arousals, player, request)));
        OnPlayer<LimitOverCaseMarkingRequestPacket>((player, request) => AnswerAndUpdate<LimitOverCaseMarkingResponsePacket>(player, PutIn(LimitOvers, player, request)));
        OnPlayer<RefineCaseMarkingRequestPacket>((player, request) => AnswerAndUpdate<RefineCaseMarkingResponsePacket>(player, PutIn(Refinements, player, request)));
        OnPlayer<ArousalCaseUnMarkingRequestPacket>((player, request) =>
            AnswerAndUpdate<ArousalCaseUnMarkingResponsePacket>(player, Arousals.Unmark(player, request.item_uid)));
        OnPlayer<LimitOverCaseUnMarkingRequestPacket>((player, request) =>
            AnswerAndUpdate<LimitOverCaseUnMarkingResponsePacket>(player, LimitOvers.Unmark(player, request.item_uid)));
        OnPlayer<RefineCaseUnMarkingRequestPacket>((player, request) =>
            AnswerAndUpdate<RefineCaseUnMarkingResponsePacket>(player, Refinements.Unmark(player, request.item_uid)));
        server.Get<Bonuses>().Add((character, sum) =>
        {
            foreach (var item in IsUsed ? new[] { Arousals, LimitOvers, Refinements }.SelectMany(one => one.In(character, server)) : [])
                ItemWorth.Add(item, sum, server, Corrections.Of(character, server));
        });
    }

    bool IsUsed => Server.Tables.constData.enableSplitEquipSpecialUpgrade;

    /// <summary>Adds the contents and sizes of these cases to the client's equipment list.</summary>
    public void Show(Character character, EquipListResponsePacket reply)
    {
        if (!IsUsed)
            return;
        (reply.arousalCaseAffectList, reply.arousalCaseCapacity) = Contents(Arousals);
        (reply.limitOverCaseAffectList, reply.limitOverCaseCapacity) = Contents(LimitOvers);
        (reply.refineCaseAffectList, reply.refineCaseCapacity) = Contents(Refinements);

        (List<long>, int) Contents(StatusCase one) => ([.. one.Uids(character, Server).Take(Places)], one.Size.Of(character, Server));
    }

    ServerApiResult PutIn(StatusCase to, Player player, CaseMarkingRequest request) =>
        IsUsed ? to.Mark(player, request.item_uid, request.targetIndex) : GAMEAPIRESULT_INVAILD_PARAMETER;

    // No inventory type exists for these cases, so the ID of the kind of item that a case holds is used instead.
    static StatusCase Of(string name, NewItemSubKind holds, Predicate<ItemElement> fits) => new((InventoryType)holds, name, NewItemSubKind.Non, fits);
}
