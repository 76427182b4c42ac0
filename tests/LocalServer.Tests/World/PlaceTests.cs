namespace LocalServer;

/// <summary>The game's NPCs and monsters stand in positions where players can reach and tap them.</summary>
public sealed class PlaceTests() : ServerTest(isGame: true)
{
    const int Hunts = 4;

    GlobalResources Tables => Server.Tables;

    [Fact]
    public void NpcsStandFarEnoughApartToBeTapped()
    {
        const float room = 3;
        foreach (var field in Tables.fieldData.values.Select(field => field.field_no))
        {
            var people = Tables.npcData.FindAll(field).Where(person => person.objType != NPCElement.Thing).ToArray();
            // Compares only NPCs in different positions, because the table may have several rows for the same NPC, all with the same
            // position.
            Assert.Empty(people.SelectMany(one => people.Where(other => one.position != other.position && Vector3.Distance(one.position, other.position) < room)
                .Select(other => $"{Server.Named(one)} and {Server.Named(other)} in {field}")));
        }
    }

    [Fact]
    public void EveryMapHasEntranceWithoutAggressiveMonsters()
    {
        foreach (var no in Tables.fieldData.values.Where(field => field.autoHuntType == FieldElement.AutoHuntType.Free).Select(field => field.field_no))
        {
            var hunters = Tables.fieldMonsterData.Find(no)
                .FindAll(area => Tables.fieldMonsterStatusData.GetActionType(Tables.monsterData.Find(area.monster_no), no) == Hunts);
            Assert.True(Tables.fieldEntranceData.FindMapNoList(no).Exists(entrance => hunters.TrueForAll(area =>
                Vector3.Distance(entrance.position,
                    Vector3.Clamp(entrance.position,
                        Vector3.Min(area.respawn_begin, area.respawn_end), Vector3.Max(area.respawn_begin, area.respawn_end))) > Monster.Leash)),
                $"Field {no} has hunters at all of its entrances.");
        }
    }

    [Fact]
    public void AllEntrancesOfMapAreConnected()
    {
        Assert.Empty(Tables.fieldData.values.SelectMany(CutOff));

        IEnumerable<string> CutOff(FieldElement field)
        {
            var entrances = Tables.fieldEntranceData.FindMapNoList(field.field_no);
            if (entrances.Count == 0 || Server.World.Grounds.Of(field.landscape) is not { } map)
                return [];
            var open = new OpenGround(map, [entrances[0].position]);
            return entrances.Where(entrance => !open.Holds(entrance.position)).Select(entrance => $"{entrance.position} in {field.field_no}");
        }
    }

    /// <summary>Players cannot enter portals that are far above or below the ground.</summary>
    [Fact]
    public void PortalsAreOnGround() => Assert.Empty(
        from field in Tables.fieldData.values
        let ground = Server.World.Grounds.Of(field.landscape)?.Heights
        where ground is not null
        from portal in Tables.fieldPortalData.FindFieldIDList(field.field_no)
        let height = ground.At(portal.position.X, portal.position.Z)
        where height is null || MathF.Abs(portal.position.Y - height.Value) > 0.5f
        select $"{portal.portal_id} needs the height {height:0.0}");

    [Fact]
    public void EveryMonsterOfMonsterBookLivesOnListedMap()
    {
        var pages = Tables.mainTowerTransportData.FindAllByShopNo(Tables.constData.mobBookFieldListShopNo).Select(page => page.mapId).ToArray();
        Assert.Empty(Tables.monsterCollectsData.values.Where(monster => !Tables.fieldMonsterData.GetFieldListInMobNo(monster.monster_no).Intersect(pages).Any())
            .Select(monster => Server.Named(Tables.monsterData.Find(monster.monster_no)!)));
    }

    /// <summary>Quests that can be repeated do not stay completed, so they would lock a ferry or a page of the monster book again.</summary>
    [Fact]
    public void MapsUnlockedByQuestsStayUnlocked() => Assert.Empty(Tables.mainTowerTransportData.values
        .Where(way => way.condition1Type == MainTowerTransportElement.ConditionType.Quest
            && Tables.questData.Find(way.unlock_condition_id1)?.repeatType > QuestElement.RepeatType.Normal)
        .Select(way => Server.Named(Tables.fieldData.Find(way.mapId)!)));
}
