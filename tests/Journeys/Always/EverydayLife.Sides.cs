using static EquipListResponsePacket;
using static GameConstants;

// Rule: after some seconds without input, client and server agree on the character's state.
public sealed partial class EverydayLife
{
    /// <summary>
    /// Seconds without input before client and server are compared, because the server sends some values only every few seconds.
    /// </summary>
    const double QuietMoment = 8;

    void CompareSides()
    {
        for (var end = Clock.Now + QuietMoment; IsQuiet && OnServer is not null;)
        {
            var different = Array.FindAll(Sides, side => !Equals(side.client, side.server));
            if (different.Length == 0)
                return;
            if (Clock.Now > end)
            {
                Array.ForEach(different, side => Fault("Both sides know the same", side.what, $"{side.client} for the player, {side.server} for the server"));
                return;
            }
            Pass(0.3);
        }
    }

    (string what, object? client, object? server)[] Sides =>
    [
        ("life", Own.playerStatus.hp, Me.Hp),
        ("SP", Own.playerStatus.sp, (long)Me.Sp),
        ("level", (int)Own.playerStatus.level, Mine.Level),
        ("gold", Own.playerStatus.money, Mine.Money),
        ("job", Own.jobNo, Mine.Job),
        ("the points to spend", Own.playerStatus.statusPoint, Mine.StatusPoints),
        ("the field", Net.channelFieldNo, Me.Field.No),
        ("the shape", Own.transformedId, Me.Shape),
        ("what he holds", Own.isFixedAvatar ? null : (ItemElement.NewItemSubKind)Own.rightEquipWeaponType, Own.isFixedAvatar ? null : Held),
        ("the body", (Own.ownAvatarDisplay.face_id_org, Own.ownAvatarDisplay.hair_id_org, Own.ownAvatarDisplay.hair_color_id_org, Own.ownAvatarDisplay.body_color_id_org),
            (Mine.Face, Mine.Hair, Mine.HairColor, Mine.SkinColor)),
        ("the clothes", (Own.ownAvatarDisplay.head_id_org, Own.ownAvatarDisplay.tops_id_org, Own.ownAvatarDisplay.bottoms_id_org),
            (Seen(AvatarParts.Head, EquipParts.Head), Seen(AvatarParts.Top, EquipParts.Top), Seen(AvatarParts.Under, EquipParts.Under))),
        ("whether he rides", Own.isMounted, Mine.Mount != 0),
        ("the guild", Own.guildName, Server.Get<Guilds>().Of(Mine)?.Name ?? ""),
        ("the party", PartyManager.inst!.memberInfoS.Length, Server.Get<Parties>().Of(Mine)?.Members.Count ?? 0),
        ("the quests", string.Join(' ', GameSystem.inst.questData.questInfoList.Where(quest => quest.acceptStatus == GELM.Quest.AcceptStatus.Accept)
            .Select(quest => quest.element.questId).Order()), string.Join(' ', Mine.Quests.Keys.Order())),
        ("the bar", BarOf(ShortCutManager.m_inst!.ConvertToGroupInfo_NormalShortcut()), StoredBar(CURRENT_SKILL_SHORTCUT_GROUP_NO)),
        ("the bar of gestures", BarOf(ShortCutManager.m_inst.ConvertToGroupInfo_EmotionShortcut()), StoredBar(CURRENT_EMOTION_SHORTCUT_GROUP_NO)),
        .. Others.Select(other => ("the life of a friend", (object?)other.stHpRate, (object?)(int?)Server.World.Find(other.playerNo)?.HpPercent)),
        .. ShortCutManager.m_inst.shortcutControllers.Where(slot => slot.kind == ShortcutKind.Skill && !ShortCutManager.m_inst.isFixed).Select(slot => slot.skillInstance).OfType<SkillInstance>()
            .Select(skill => ($"whether {skill.skillitem?.fullName} can be used", (object?)skill.isLearned, (object?)Server.Skills.IsAtHand(Mine, skill.SkillItemNo))),
    ];

    /// <summary>Type of the weapon in the character's hand; bare hands if there is none.</summary>
    ItemElement.NewItemSubKind Held => Me.Held(EquipParts.Right) is not ItemElement.NewItemSubKind.Non and var weapon ? weapon : ItemElement.NewItemSubKind.KNUCKLE;

    int Seen(AvatarParts costume, EquipParts below) => AvatarUtil.GetEquipId(
        Server.Items.Find(Mine, Mine.Costume.GetValueOrDefault(costume))?.No ?? 0, Server.Items.Find(Mine, Mine.Worn.GetValueOrDefault(below))?.No ?? 0);

    string StoredBar(int set) => Server.Database.Find<string>("SELECT record FROM shortcuts WHERE character = $1 AND no = $2", Mine.No, set) is { } record
        ? BarOf(LocalServer.Record.Read<PacketShortcut.GroupInfo>(record)) : "";

    static string BarOf(PacketShortcut.GroupInfo set) => string.Join(' ', (set.pageS ?? []).SelectMany(page => (page.dataS ?? [])
        .Select((data, slot) => (data, slot)).Where(one => one.data.type != ShortcutKind.Non).Select(one => $"{page.page_no}.{one.slot + 1}:{one.data.type} {LevelOne(one.data)}")));

    /// <summary>
    /// Level 1 of a skill on the shortcut bar. Only the skill is compared, because client and server may store different levels of it; the
    /// actual level follows from the learned skills.
    /// </summary>
    static long LevelOne(PacketShortcut.ShortcutData data) => data.type == ShortcutKind.Skill && GlobalResources.instance.skillItemData is var skills
        && skills.Find((int)data.anything_no) is { } skill ? skills.GetLevelOneSkill(skill)?.skill_item_no ?? data.anything_no : data.anything_no;
}
