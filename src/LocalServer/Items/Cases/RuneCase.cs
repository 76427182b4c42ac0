/*
 * Lets the runes in their case strengthen a character, and answers the client's requests about
 * that case. StatusCase.Runes decides what may go in or out; Sum works out what the runes in it
 * give, with each rune's own values kept apart from those of its gems. That sum goes to the dialog
 * with the total, to Weight and, through AddTo, to the character's bonuses. It is computed anew on
 * each call, so no stored total has to be refreshed when the case changes. AddRates and AddRatesTo
 * handle the gains that come from the gems' scripts.
 */
using static ServerApiResult;
using static SortFilterUtil;

namespace LocalServer;

/// <summary>
/// Case for runes, a kind of equipment. Runes in the case give the same bonuses as if they were worn, except for defence.
/// </summary>
public sealed class RuneCase : Feature
{
    public RuneCase(Server server) : base(server)
    {
        // Runes go in one at a time and without a cost item; a request that says otherwise is
        // refused before the case is touched.
        OnPlayer<CrystalCaseCrystallizeRequest>((player, request) => AnswerAndUpdate<CrystalCaseCrystallizeResponse>(player,
            request is { amount: 1, cost_item_uid: 0 } ? StatusCase.Runes.Mark(player, request.item_uid, request.targetIndex) : GAMEAPIRESULT_INVAILD_PARAMETER));
        // StatusCase removes the mark and moves the rune to the requested inventory in one
        // transaction. It accepts only the bag or the common case as the destination.
        OnPlayer<CrystalCaseRestoreRequest>((player, request) => AnswerAndUpdate<CrystalCaseRestoreResponse>(player,
            request is { amount: 1, cost_item_uid: 0 } ? StatusCase.Runes.Unmark(player, request.item_uid, request.dst_inventory) : GAMEAPIRESULT_INVAILD_PARAMETER));
        OnPlayer<CrystalCaseByPageRequest>((player, request) => player.Session.Send(StatusCase.Runes.Page<CrystalCaseByPageResponsePacket>(player, request)));
        OnPlayer<CrystalCaseListRequest>((player, _) => player.Session.Send(new CrystalCaseListResponse
        {
            capacity = StatusCase.Runes.Size.Of(player.Character, server),
            dataS = [.. StatusCase.Runes.In(player.Character, server).Select(item => ItemRecords.Of(item, server))],
        }));
        OnPlayer<CrystalCaseGetAddStatusRequest>((player, _) =>
        {
            var sum = Sum(player.Character);
            // Only the dialog needs the beads of SoulOrbCase added. That class registers its own
            // bonuses, so adding them in the handler below as well would count them twice.
            server.Get<SoulOrbCase>().AddTo(sum, player.Character);
            player.Session.Send(sum);
        });
        server.Get<Bonuses>().Add((character, sum) =>
        {
            // The pattern also lets a null through, so the runes count unless corrections
            // explicitly turn them off.
            if (Corrections.Of(character, server) is not { crystalCaseDisabled: true })
                AddTo(sum, Sum(character));
            // The growth of all three cases is added here, outside the check, so it counts even
            // where the runes' bonuses are turned off. ResistCase adds none for its own case.
            sum.addCrystalCaseFrame += StatusCase.Runes.Size.Growth(character);
            sum.addElementCaseFrame += StatusCase.Elements.Size.Growth(character);
            sum.addResistCaseFrame += StatusCase.Protections.Size.Growth(character);
        });
    }

    /// <summary>
    /// Additional weight that a character can carry thanks to its runes. It applies in every map, because otherwise the bag could suddenly
    /// be too heavy after a change of maps.
    /// </summary>
    public int Weight(Character character) => Sum(character).soulgem_add_bag_weight_limit;

    CrystalCaseGetAddStatusResponse Sum(Character character)
    {
        var sum = new CrystalCaseGetAddStatusResponse();
        foreach (var item in StatusCase.Runes.In(character, Server))
        {
            // A rune that is missing from the tables gives nothing, not even through its gems.
            if (Server.Tables.itemData.Find(item.No) is not { } kind)
                continue;
            var record = ItemRecords.Of(item, Server);
            var (hp, sp) = CommonUtil.CalcLifeParam(kind, item.Level);
            Add(SortKind.HP, hp, ref sum.add_mhp, ref sum.soulgem_add_mhp);
            Add(SortKind.SP, sp, ref sum.add_msp, ref sum.soulgem_add_msp);
            Add(SortKind.Str, kind.adjustSTR, ref sum.add_str, ref sum.soulgem_add_str);
            Add(SortKind.Vit, kind.adjustVIT, ref sum.add_vit, ref sum.soulgem_add_vit);
            Add(SortKind.Int, kind.adjustINT, ref sum.add_int, ref sum.soulgem_add_int);
            Add(SortKind.Men, kind.adjustMEN, ref sum.add_men, ref sum.soulgem_add_men);
            Add(SortKind.Dex, kind.adjustDEX, ref sum.add_dex, ref sum.soulgem_add_dex);
            // The 0 means that nothing is taken from the table directly: attack and defence come
            // from StatusValues alone.
            Add(SortKind.MinAtk, 0, ref sum.add_min_atk, ref sum.soulgem_add_min_atk);
            Add(SortKind.MaxAtk, 0, ref sum.add_max_atk, ref sum.soulgem_add_max_atk);
            Add(SortKind.MinMatk, 0, ref sum.add_min_matk, ref sum.soulgem_add_min_matk);
            Add(SortKind.MaxMatk, 0, ref sum.add_max_matk, ref sum.soulgem_add_max_matk);
            Add(SortKind.Def, 0, ref sum.add_def, ref sum.soulgem_add_def);
            Add(SortKind.Mdef, 0, ref sum.add_mdef, ref sum.soulgem_add_mdef);

            // Adds one value of the current rune to two totals. With 5 from the table, 2 of its
            // own and 3 of its gems, own rises by 7 and ofGems by 3.
            void Add(SortKind value, int ofKind, ref int own, ref int ofGems)
            {
                var gain = StatusValues(ref record, value);
                own = own + ofKind + gain.own;
                ofGems += gain.ofGems;
            }
            AddRates(record, sum);
        }
        return sum;
    }

    // Attack has a lower and an upper value. The lower one is used against players, the upper one against monsters.
    static void AddTo(BuffAffectInfo sum, CrystalCaseGetAddStatusResponse gain)
    {
        sum.addMHP += gain.add_mhp;
        sum.addMSP += gain.add_msp;
        // For abilities, the parts of the runes and of their gems are joined: 10 and 4 raise
        // addStr by 14.
        sum.addStr += gain.add_str + gain.soulgem_add_str;
        sum.addInt += gain.add_int + gain.soulgem_add_int;
        sum.addVit += gain.add_vit + gain.soulgem_add_vit;
        sum.addMen += gain.add_men + gain.soulgem_add_men;
        sum.addDex += gain.add_dex + gain.soulgem_add_dex;
        sum.addAtkToPlayer += gain.add_min_atk;
        sum.addAtkToMob += gain.add_max_atk;
        sum.addMatkToPlayer += gain.add_min_matk;
        sum.addMatkToMob += gain.add_max_matk;
        // The one value for defence counts in full both against players and against monsters, and
        // so does Mdef below.
        sum.addDefToPlayer += gain.add_def;
        sum.addDefToMob += gain.add_def;
        sum.addMdefToPlayer += gain.add_mdef;
        sum.addMdefToMob += gain.add_mdef;
        AddRatesTo(sum, gain);
    }

    // Further effects of beads in runes, in addition to the base values. The beads' scripts contain them in percent.

    static void AddRates(InventoryListResponsePacket.Bag rune, CrystalCaseGetAddStatusResponse sum)
    {
        var rate = SortFilterUtil.GemRate(rune);
        foreach (var command in SortFilterUtil.CountingGems(rune).SelectMany(gem => ScriptCommand.Read(gem.script)))
        {
            var gain = command.Number(0) * rate;
            switch (command.Word)
            {
                case "upAtkCritical": sum.soulgem_add_weapon_critical += gain / 100; break;
                case "upDefCritical": sum.soulgem_add_protector_critical += gain / 100; break;
                case "upAtkrate_player": sum.soulgem_add_gem_dmg_player_rate += gain / 100; break;
                case "upAtkrate_mob": sum.soulgem_add_gem_dmg_mob_rate += gain / 100; break;
                case Change.Speed: sum.soulgem_add_move_speed_rate += gain / 100; break;
                case "upCoolSpeedRate": sum.soulgem_add_cool_speed_rate += gain / 100; break;
                // The cast cuts off the fraction for each command, so 2.9 adds 2. Weight returns
                // this total, so a change here also alters what a character can carry.
                case "upBagWeight": sum.soulgem_add_bag_weight_limit += (int)gain; break;
                case "upExpRate": sum.soulgem_add_exp_rate += gain / 100; break;
                case "upJobExpRate": sum.soulgem_add_jexp_rate += gain / 100; break;
                case "upItemDropRate": sum.soulgem_add_drop_rate += gain / 100; break;
            }
        }
    }

    /// <summary>
    /// Called from AddTo, so these gains are dropped together with the others where corrections
    /// turn the case off. Rates are added, not multiplied: 0.02 and 0.03 give 0.05.
    /// </summary>
    static void AddRatesTo(BuffAffectInfo sum, CrystalCaseGetAddStatusResponse gain)
    {
        sum.addCriticalRate += gain.soulgem_add_weapon_critical;
        sum.addCriticalResistRate += gain.soulgem_add_protector_critical;
        sum.addPlayerAtkRate += gain.soulgem_add_gem_dmg_player_rate;
        sum.addMobAtkRate += gain.soulgem_add_gem_dmg_mob_rate;
        sum.addMoveSpeedRate += gain.soulgem_add_move_speed_rate;
        sum.addCoolTimeSpeedRate += gain.soulgem_add_cool_speed_rate;
        sum.addBagWeight += gain.soulgem_add_bag_weight_limit;
        sum.addExpRate += gain.soulgem_add_exp_rate;
        sum.addJobExpRate += gain.soulgem_add_jexp_rate;
        sum.addItemDropRate += gain.soulgem_add_drop_rate;
    }
}
