/*
 * Answers questions about other characters and keeps the choice whether a player's power is shown.
 * Profiles come from the players in the world, while looks come from the stored characters and
 * need nobody playing. The packets speak of showing and the character of hiding, so the flag is
 * negated in both directions.
 */
namespace LocalServer;

/// <summary>Tells how any character looks, and who it is as long as somebody plays it and wants it known.</summary>
public sealed class Profiles : Feature
{
    public Profiles(Server server) : base(server)
    {
        OnPlayer<GetCharacterProfileRequest>(Tell);
        OnPlayer<InspectionDisplayFlagRequestPacket>((player, _) =>
            player.Session.Send(new InspectionDisplayFlagResponsePacket { isRelease = !player.Character.HidesPower }));
        OnPlayer<InspectionDisplayRequestPacket>((player, request) =>
        {
            player.Character.HidesPower = !request.display;
            server.Characters.Save(player.Character);
            player.Session.Send(new InspectionDisplayResponsePacket { result = ServerApiResult.GAMEAPIRESULT_OK });
        });
        OnPlayer<CharacterLooksInfoRequestPacket>((player, request) =>
            player.Session.Send(Looks.Told(server.Characters.Find(request.character_no), server)));
    }

    void Tell(Player player, GetCharacterProfileRequest request)
    {
        var profile = new GetCharacterProfileRespons.CharacterProfileInfo { character_no = request.character_no };
        // For a character who is not in the world only the requested number is filled in and
        // is_login keeps its default. Hidden power is reported as 0 to others, but players still
        // see their own.
        if (Server.World.Find(request.character_no) is { } found)
        {
            (profile.character_name, profile.level) = (found.Character.Name, found.Character.Level);
            (profile.job_no, profile.job_level) = (found.Character.Job, found.Character.JobLevel);
            (profile.inspection_index, profile.equipRank) = (found.Character.HidesPower && found != player ? 0 : found.Status.inspection, found.Status.equipRank);
            (profile.is_login, profile.chanel_no) = (true, found.Field.Channel);
        }
        player.Session.Send(new GetCharacterProfileRespons { info = profile });
    }
}
