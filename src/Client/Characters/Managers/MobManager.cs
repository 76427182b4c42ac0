/// <summary>The monsters near the own player.</summary>
public sealed partial class MobManager : Component
{
    readonly CharacterList _monsters = new("SpownMonsterRoot");

    public List<FieldPlayerController> spownMonsterList => _monsters.Members;
    public event Action<FieldPlayerController>? onAddMonsterEvent;

    public float drawMonsterDistance => OPCManager.DrawDistance;

    /// <summary>Adds a monster with a place; whoever adds it says who it is and then announces it.</summary>
    public FieldPlayerController AddNewMob(SeatNo seatId, int summonerCharaNo, Vector3 spownPosition)
    {
        var monster = _monsters.Add(GameConstants.PlayerType.Mob, seatId, spownPosition, Vector3.Zero);
        if (summonerCharaNo > 0)
            monster.summonMobInfo = new SummonMobInfo(summonerCharaNo);
        return monster;
    }

    public void NotifyAdded(FieldPlayerController monster) => onAddMonsterEvent?.Invoke(monster);

    public FieldPlayerController? FindSpownMonsterBySeatId(SeatNo seatId) =>
        spownMonsterList.Find(monster => monster.Exists() && monster.seatId == seatId);

    public void RemoveSpownMonster(FieldPlayerController mobObj) => _monsters.Remove(mobObj);

    public void Reset() => _monsters.Clear();

    protected override void OnUpdate() => _monsters.RemoveExpired();
}
