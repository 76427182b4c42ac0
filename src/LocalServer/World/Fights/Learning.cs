namespace LocalServer;

/// <summary>Tells characters what they have learned, and teaches them more for job experience.</summary>
public sealed class Learning : Feature
{
    public Learning(Server server) : base(server)
    {
        OnPlayer<LerningSkillLoadRequest>((player, _) => player.Session.Send(new LerningSkillLoadResponsePacket
        {
            player_no = player.Character.No,
            skillitem_noS = [.. server.Skills.Learned(player.Character)],
        }));
        OnPlayer<LerningSkillLernRequest>((player, request) =>
        {
            var result = Learn(player.Character, request.skillitem_no);
            player.Session.Send(new LerningSkillLernResponsePacket { result = result });
            if (result != ServerApiResult.GAMEAPIRESULT_OK)
                return;
            player.ShowStatus();
            Deeds.Look(player);
        });
    }

    ServerApiResult Learn(Character character, int no)
    {
        var skills = Server.Skills;
        if (Server.Tables.skillItemData.Find(no, character.Job) is not { } skill || skill.learnJobNos.Length > 0 && !skill.learnJobNos.Contains(character.Job))
            return ServerApiResult.GAMEAPIRESULT_INVAILD_PARAMETER;
        if (skill.IsDefaultSKill || skills.HasLearned(character, no)
            || skill.precondition_skill_item_no.Any(before => before > 0 && !skills.HasLearned(character, before)))
            return ServerApiResult.GAMEAPIRESULT_INVAILD_STATE;
        if (character.Level < skill.limitLv)
            return ServerApiResult.GAMEAPIRESULT_TOO_LOW_LV;
        if (character.JobExp < skill.costPoint)
            return ServerApiResult.GAMEAPIRESULT_BUFFEX_TOO_LOW_JEXP;
        character.JobExp -= skill.costPoint;
        character.Skills.Add(no);
        Server.Characters.Save(character);
        return ServerApiResult.GAMEAPIRESULT_OK;
    }
}
