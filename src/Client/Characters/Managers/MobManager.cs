/// <summary>Monsters near the player's own character.</summary>
public sealed partial class MobManager : Component
{
    readonly CharacterList monsters = new("SpownMonsterRoot");
    readonly Stopwatch mobExistUpdateSw = Stopwatch.StartNew();

    public List<FieldPlayerController> spownMonsterList => monsters.Members;
    public event Action<FieldPlayerController>? onAddMonsterEvent;

    public float drawMonsterDistance => OPCManager.DrawDistance;

    /// <summary>Square of the distance within which hit point bars are shown.</summary>
    static float lifebarDisplaySqrDistance => MathF.Pow(GameConstants.Keep(static constants => constants.lifebarDisplayDistance), 2);

    /// <summary>
    /// The interval is in milliseconds and keeps OnUpdate from checking all monsters in each frame.
    /// </summary>
    bool isPassedExistUpdateTime => mobExistUpdateSw.ElapsedMilliseconds >= GameConstants.Keep(static constants => constants.mobManagerUpdateInterval);

    /// <summary>Adds a monster at a position. The caller must then set it up and report it to the listeners.</summary>
    public FieldPlayerController AddNewMob(SeatNo seatId, int summonerCharaNo, Vector3 spownPosition)
    {
        var monster = monsters.Add(GameConstants.PlayerType.Mob, seatId, spownPosition, Vector3.Zero);
        // Holds until InitMob writes the team from the server's report.
        monster.teamType = GameConstants.TeamType.Mob;
        // A number of 0 or less means no summoner, and the monster keeps the shared
        // SummonMobInfo_None.
        if (summonerCharaNo > 0)
            monster.summonMobInfo = new SummonMobInfo(summonerCharaNo);
        return monster;
    }

    /// <summary>
    /// Kept apart from AddNewMob so that listeners receive a monster that is already set up.
    /// </summary>
    public void NotifyAdded(FieldPlayerController monster) => onAddMonsterEvent?.Invoke(monster);

    /// <summary>
    /// Destroyed monsters can stay in the list until the next check removes them, so they are
    /// skipped here. Returns null if nobody has the seat.
    /// </summary>
    public FieldPlayerController? FindSpownMonsterBySeatId(SeatNo seatId)
    {
        foreach (var monster in spownMonsterList)
        {
            if (monster.Exists() && monster.seatId == seatId)
                return monster;
        }
        return null;
    }

    public void RemoveSpownMonster(FieldPlayerController mobObj) => monsters.Remove(mobObj);

    public void SetRenderQueue(int queue) => spownMonsterList.ForEach(monster => monster.SetRenderQueue(queue));
    public void ResetRenderQueue() => spownMonsterList.ForEach(monster => monster.ResetRenderQueue());
    public void UpdateLifeBarPanel(bool updateName, bool updateIcon) => spownMonsterList.ForEach(monster => monster.LifeBarUpdate(updateName, updateIcon));

    public void Reset()
    {
        // Removes the monsters themselves, while their models are only trimmed and can serve the
        // next map. ClearCache would empty the model caches.
        monsters.Clear();
        TrimModels();
        summonSpawnEffectCache.Clear();
    }

    protected override void OnUpdate()
    {
        // Without the player's own character there is no distance to measure. The watch is not
        // restarted then, so the check runs as soon as that character is there.
        if (PlayerController.inst is not { } own || !isPassedExistUpdateTime)
            return;
        mobExistUpdateSw.Restart();
        // The index moves on only if the monster stays. After index 2 is removed, the former index
        // 3 is at 2 and is checked next; a foreach would throw on the removal.
        for (var i = 0; i < spownMonsterList.Count;)
        {
            var monster = spownMonsterList[i];
            // A square, like the limits it is compared with. A destroyed monster gets 0 because
            // its position cannot be asked; it is removed below anyway.
            var distance = monster.Exists() ? Vector3.DistanceSquared(monster.Transform.Position, own.Transform.Position) : 0;
            // The player's own summons and monsters with ignore_range_disp stay at any distance,
            // but are still removed once they are no longer alive.
            var isFar = distance > own.sqr_xxxx_recieve_radius && !monster.ignore_range_disp && !monster.summonMobInfo.isOwnSummonMob;
            if (!monster.Exists() || !monster.IsAlive() || isFar)
            {
                RemoveSpownMonster(monster);
                continue;
            }
            Show(monster, distance);
            i++;
        }
    }

    /// <summary>
    /// The distance comes in as a square: 30 m arrives as 900.
    /// </summary>
    void Show(FieldPlayerController monster, float distance)
    {
        var isDrawn = monster.isPermitDispSummon && !monster.isHiding && (monster.ignore_range_disp || distance < DrawReach(monster));
        // The renderers are touched only on a change, which works as long as isRendering matches
        // what they show. Code that switches them must therefore set it too, as
        // ExecuteSummonMobDispEvent does.
        if (isDrawn != monster.isRendering)
            CommonUtilBase.RenderChange(monster.Object, isDrawn);
        monster.isRendering = isDrawn;
        monster.IsInHpBarViewDist(isDrawn && distance <= lifebarDisplaySqrDistance);
    }

    /// <summary>Square of the distance up to which a monster is drawn. Large monsters are drawn from farther away.</summary>
    float DrawReach(FieldPlayerController monster)
    {
        if (monster.monster is not { scale: MonsterElement.SCALE_BIG })
            return drawMonsterDistance * drawMonsterDistance;
        var reach = GameConstants.Keep(static constants => constants.adjustDisplayDistanceLongRangeMonster);
        // The second constant is added to the square, not to the metres. With 60 and 400 the
        // result is 3600 + 400 = 4000, a reach of about 63 m.
        return reach * reach + GameConstants.Keep(static constants => constants.adjustDisplayDistanceBossMonster);
    }
}
