namespace LocalServer;

// Some skills and teas turn their user into somebody else for a while. Each change ends what he is just doing.
public sealed partial class Player
{
    double _shapeEnd;

    /// <summary>As what it goes about; 0 for itself.</summary>
    public int Shape { get; private set; }

    /// <summary>Whether it looks like a monster, by magic or by the rules of a battle. Then it strikes as one without a weapon of its own.</summary>
    public bool IsMonsterShaped =>
        Field.Server.Tables.summonerTransformData.Find(Shape) is { transformType: SummonerTransformElement.TransformType.Monster }
        || Field.Room is BattleRoom battle && battle.Disguises(Character);

    /// <summary>The skills of the bar that it has for a while in place of its own, as somebody else or by the rules of a battle.</summary>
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
