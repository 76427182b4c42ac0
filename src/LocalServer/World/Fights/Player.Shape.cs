namespace LocalServer;

// Some skills and items turn a player into another shape for a while. Each change interrupts the player's current action.
public sealed partial class Player
{
    double _shapeEnd;

    /// <summary>Number of the player's other shape; 0 for the normal one.</summary>
    public int Shape { get; private set; }

    /// <summary>
    /// Whether the player looks like a monster, by a skill or the rules of a battle. Attacks are then those of a monster, without the
    /// player's weapon.
    /// </summary>
    public bool IsMonsterShaped =>
        Field.Server.Tables.summonerTransformData.Find(Shape) is { transformType: SummonerTransformElement.TransformType.Monster }
        || Field.Room is BattleRoom battle && battle.Disguises(Character);

    /// <summary>Skills of the bar that temporarily replaces the player's own, because of another shape or the rules of a battle.</summary>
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
