namespace LocalServer;

/// <summary>Tells players when they have defeated each other, and counts these victories for achievements.</summary>
static class Defeats
{
    public static void Tell(Player slayer, Player slain)
    {
        Deeds.Note(slayer, AchieveType.PvpSubjugate, slain.Field.Room?.Terms.MasterNo ?? 0);
        Deeds.Note(slain, AchieveType.PvpDead, slain.Field.Room?.Terms.MasterNo ?? 0);
        foreach (var player in (ReadOnlySpan<Player>)[slayer, slain])
        {
            var seat = player.Field.Room?.Find(player.Character);
            player.Session.Send(new PvpKillDeathCountNoticePacket
            {
                kill_count = seat?.Kills ?? 0, dead_count = seat?.Deaths ?? 0,
                attack_character_no = slayer.Character.No, attack_character_name = slayer.Character.Name,
                defend_character_no = slain.Character.No, defend_character_name = slain.Character.Name,
            });
        }
    }
}
