using static InventoryUseResponsePacket;
using static ServerApiResult;

namespace LocalServer;

/// <summary>Lists the skills of characters, and teaches them new ones for job experience, skill points and items.</summary>
public sealed class Learning : Feature
{
    public Learning(Server server) : base(server)
    {
        OnPlayer<LerningSkillLoadRequest>((player, _) => player.Session.Send(new LerningSkillLoadResponsePacket
        {
            player_no = player.Character.No,
            skillitem_noS = [.. server.Skills.Learned(player.Character)],
            charge_infoS = LastingSkills.Charge(player.Character, server),
            featureRing_skillitem_noS = [.. LentSkills.ByRings(player.Character, server)],
            slot_skillitem_noS = [.. LentSkills.ByThings(player.Character, server).Where(lent => lent.item.HiredUntil == default).Select(lent => lent.skill)],
            item_learning_skill_infos =
            [
                .. LentSkills.ByThings(player.Character, server).Where(lent => lent.item.HiredUntil != default).Select(lent => Until(lent.skill, lent.item.HiredUntil)),
                .. SkillBooks.Known(player.Character, server).Select(known => Until(known.Key, known.Value)),
            ],
        }));
        OnPlayer<LerningSkillLernRequest>((player, request) =>
        {
            var result = Learn(player, request.skillitem_no);
            Answer<LerningSkillLernResponsePacket>(player, result);
            if (result != GAMEAPIRESULT_OK)
                return;
            player.ShowStatus();
            Deeds.Look(player);
        });
        OnPlayer<LerningSkillResetRequest>((player, request) =>
        {
            var isFree = player.Character.Level <= server.Tables.constData.beginnerStatusResetLv;
            var result = isFree ? Forget(player, request.targetFeatureNo) : GAMEAPIRESULT_INVAILD_STATE;
            Answer<LerningSkillResetResponsePacket>(player, result);
            if (result == GAMEAPIRESULT_OK)
                player.ShowStatus();
        });
        server.Get<ItemUse>().Add(ItemElement.NewItemSubKind.SKILL_RESET, (player, used) => Forget(player, used.Option) switch
        {
            GAMEAPIRESULT_OK => Result.OK,
            GAMEAPIRESULT_INVAILD_STATE => Result.NG_MAX_EXPAND,
            _ => Result.NG,
        });
    }

    static LerningSkillLoadResponsePacket.ItemLearningSkillInfo Until(int skill, DateTimeOffset end) => new() { skillitem_no = skill, enable_time = end.LocalDateTime };

    /// <summary>Remaining skill points of a character, and total skill points that it has ever earned.</summary>
    public static (int left, int all) SkillPoints(Character character, Server server)
    {
        var all = DeedRewards.SkillPoints(character, server);
        return (Math.Max(all - character.Skills.Sum(no => server.Tables.skillItemData.Find(no)?.costSkillPoint ?? 0), 0), all);
    }

    ServerApiResult Learn(Player player, int no)
    {
        var skills = Server.Skills;
        var character = player.Character;
        if (!skills.IsTaught(character, no) || Server.Tables.skillItemData.Find(no, character.Job) is not { } skill)
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        if (skill.IsDefaultSKill || skills.HasPassed(character, skill)
            || !Find(skill.precondition_skill_item_no).All(before => skills.HasReached(character, before))
            || Find(skill.banSkillItemNos).Any(other => skills.HasReached(character, other))
            || skill.clear_quest_no > 0 && !QuestRules.IsDone(player, skill.clear_quest_no))
            return GAMEAPIRESULT_INVAILD_STATE;
        if (character.Level < skill.limitLv)
            return GAMEAPIRESULT_TOO_LOW_LV;
        if (character.JobExp < skill.costPoint)
            return GAMEAPIRESULT_BUFFEX_TOO_LOW_JEXP;
        if (SkillPoints(character, Server).left < skill.costSkillPoint)
            return GAMEAPIRESULT_INVAILD_STATE;
        var (piles, count) = skill.costItemID > 0 ? (player.Bag.Free(skill.costItemID), skill.costItemNum) : ([], 0);
        if (piles.Sum(pile => pile.Count) < count)
            return GAMEAPIRESULT_TOO_LOW_COSTITEM;
        return Change(player, Bag.Choose(piles, count), () =>
        {
            character.JobExp -= skill.costPoint;
            character.Skills.Add(no);
        });

        IEnumerable<SkillItemElement> Find(int[] numbers) =>
            numbers.Where(other => other > 0 && other != no)
                .Select(other => Server.Tables.skillItemData.Find(other, skill.representLearnJobNo)).OfType<SkillItemElement>();
    }

    /// <summary>Resets all skills in the skill tree of a job. Refunds their price, except for items.</summary>
    /// <param name="player">Player whose character forgets the skills.</param>
    /// <param name="jobNo">ID of the job; 0 for the current one. Only jobs with a skill tree can be reset.</param>
    ServerApiResult Forget(Player player, int jobNo)
    {
        var character = player.Character;
        if (jobNo != 0 && jobNo != character.Job || Server.Tables.jobData.FindByJobID(character.Job) is not { unableSkillReset: false })
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        var forgotten = character.Skills.FindAll(Server.Skills.LevelsOf(character.Job).Contains);
        return forgotten.Count == 0 ? GAMEAPIRESULT_INVAILD_STATE : Change(player, [], () =>
        {
            character.AddJobExp(forgotten.Sum(no => Server.Tables.skillItemData.Find(no, character.Job)!.costPoint));
            character.Skills.RemoveAll(forgotten.Contains);
        });
    }

    ServerApiResult Change(Player player, IEnumerable<(Item pile, int count)> price, Action change)
    {
        var isDone = Server.Database.TryTransact(() =>
        {
            change();
            Server.Characters.Save(player.Character);
            return player.Bag.Trade(price, []) is not null;
        });
        return isDone ? GAMEAPIRESULT_OK : GAMEAPIRESULT_FAIL;
    }
}
