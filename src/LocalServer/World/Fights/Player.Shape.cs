namespace LocalServer;

// Transformations: some skills and items turn a player into another creature for a while. Each transformation interrupts the player's
// current action.
public sealed partial class Player
{
    double _shapeEnd;

    /// <summary>ID of the creature into which the player is transformed; 0 for none.</summary>
    public int Shape { get; private set; }

    /// <summary>
    /// Whether the player is transformed into a monster, by a skill or the rules of a battle. The player then attacks like that monster,
    /// without weapons.
    /// </summary>
    public bool IsMonsterShaped =>
        Field.Server.Tables.summonerTransformData.Find(Shape) is { transformType: SummonerTransformElement.TransformType.Monster }
        || Field.Room is BattleRoom battle && battle.Disguises(Character);

    /// <summary>
    /// IDs of the skills on the bar that temporarily replaces the player's own, because of a transformation or the rules of a battle.
    /// </summary>
    public IEnumerable<int> SkillsOfShape
    {
        get
        {
            var tables = Field.Server.Tables;
            var bar = tables.summonerTransformData.Find(Shape)?.fixedShortcutId ?? (Field.Room as BattleRoom)?.BarOf(Character) ?? 0;
            return tables.fixedShortcutData.Find(bar).Where(row => row.kind == ShortcutKind.Skill).Select(row => row.id);
        }
    }

    public void TakeShape(int shape, double end)
    {
        if (Character.Mount != 0)
            Dismount();
        Shape = shape;
        _shapeEnd = end;
        _busyUntil = Field.Server.Time;
        Field.Show(this, this, new ChrTransformResponsePacket { result = (int)ServerApiResult.GAMEAPIRESULT_OK, character_no = Character.No, transform_id = shape });
        ShowShapeIcon();
    }

    public void TakeOwnShape()
    {
        if (Shape == 0)
            return;
        var shape = Shape;
        Shape = 0;
        _busyUntil = Field.Server.Time;
        Field.Show(this, this, new ChrCancelTransformResponsePacket
        {
            result = (int)ServerApiResult.GAMEAPIRESULT_OK, character_no = Character.No, transform_id = shape,
        });
        ShowShapeIcon();
    }

    void ShowShapeIcon() => Session.Send(new CommandPacket(Shape == 0 ? "resetBuff" : "setBuff", (int)Seat, (int)BuffIconElement.Target.SHAPE));
}
