/// <summary>Table of defence battles, in which players protect a target against attacking monsters.</summary>
public sealed class DefenseData : DungeonData
{
    const string Stop = "<stop>";

    public override bool Create(byte[]? bytes) => Create("Defense", bytes);

    public new DefenseElement? Find(int id) => (DefenseElement?)base.Find(id);
    public DefenseElement? Find(Predicate<DefenseElement> match) => values.Cast<DefenseElement>().FirstOrDefault(defence => match(defence));
    public List<DefenseElement> FindAll(Predicate<DefenseElement> match) => [.. values.Cast<DefenseElement>().Where(defence => match(defence))];

    /// <summary>
    /// Reads the name of a piece of music from the table. Null stands for the map's own music, an empty name for silence.
    /// </summary>
    public static string? ParseBGM(string text) => text switch { "" => null, Stop => "", _ => OptimizeBundlePath(text) };

    protected override DungeonElement ReadElement(RecordCodec codec) => ReadDeclared<DefenseElement>(codec);
}
