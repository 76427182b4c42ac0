public sealed class CharacterPartElement : ITableRecord
{
    public int id;
    public string name = "";
    public byte sex;
    public string resourcePath = "";

    /// <summary>Reads all fields after the ID. The ID is read separately, because its size differs between faces and hair styles.</summary>
    public void Fields(RecordCodec c)
    {
        c.SkipStr8();
        c.Str8(ref name, id, column: 1);
        c.U8(ref sex);
        c.Str8(ref resourcePath, "models");
    }
}
