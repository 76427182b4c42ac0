using System.Runtime.CompilerServices;

/// <summary>Size of a whole number in a file, in bytes.</summary>
public enum WholeNumber { U8 = 1, I16 = 2, I32 = 4, I64 = 8 }

/// <summary>
/// Reads or writes the fields of a record one after the other. Each column is named after the variable that holds its value.
/// </summary>
public abstract class RecordCodec(DataAbstract table)
{
    public delegate void Part<T>(RecordCodec c, ref T value);

    public DataAbstract Table => table;

    /// <summary>Version of the file's layout. Fields that were added later are missing in files of an older version.</summary>
    protected virtual DataAbstract.HeaderInfo layout => table.headerInfo;

    public Version version => layout.version;
    public int buildVersion => layout.buildVersion;

    /// <summary>Last part of the layout's version. Some tables check only this part.</summary>
    public int revision => layout.revision;

    /// <summary>Whether the record has further fields.</summary>
    public abstract bool More { get; }

    /// <summary>A whole number of one byte.</summary>
    /// <param name="value">Variable for the number; it may be wider than the number in the file.</param>
    /// <param name="refersTo">Table that must have the number as a key, if it is above zero.</param>
    /// <param name="name">Name of the column.</param>
    public void U8<T>(ref T value, string? refersTo = null, [CallerArgumentExpression(nameof(value))] string name = "")
        where T : unmanaged => Whole(ref value, WholeNumber.U8, refersTo, name);

    /// <summary>A whole number of two bytes; its parameters are those of <see cref="U8"/>.</summary>
    public void I16<T>(ref T value, string? refersTo = null, [CallerArgumentExpression(nameof(value))] string name = "")
        where T : unmanaged => Whole(ref value, WholeNumber.I16, refersTo, name);

    /// <summary>A whole number of four bytes; its parameters are those of <see cref="U8"/>.</summary>
    public void I32<T>(ref T value, string? refersTo = null, [CallerArgumentExpression(nameof(value))] string name = "")
        where T : unmanaged => Whole(ref value, WholeNumber.I32, refersTo, name);

    /// <summary>A whole number of eight bytes; its parameters are those of <see cref="U8"/>.</summary>
    public void I64<T>(ref T value, string? refersTo = null, [CallerArgumentExpression(nameof(value))] string name = "")
        where T : unmanaged => Whole(ref value, WholeNumber.I64, refersTo, name);

    public void Bool(ref bool value, [CallerArgumentExpression(nameof(value))] string name = "") => value = Bool(value, name);

    public void F32(ref float value, [CallerArgumentExpression(nameof(value))] string name = "") => value = F32(value, name);

    /// <summary>A text of at most 255 bytes. It may refer to a key of another table.</summary>
    public void Str8(ref string value, string? refersTo = null, [CallerArgumentExpression(nameof(value))] string name = "") =>
        value = Text(value, isLong: false, refersTo, name);

    /// <summary>A text of at most 65,535 bytes.</summary>
    public void Str16(ref string value, [CallerArgumentExpression(nameof(value))] string name = "") =>
        value = Text(value, isLong: true, null, name);

    /// <summary>A text of at most 255 bytes that can be translated. Translations are found by the record's ID and the column.</summary>
    public void Str8(ref string value, int keyId, int column, [CallerArgumentExpression(nameof(value))] string name = "") =>
        value = InLanguage(Text(value, isLong: false, null, name), keyId, column, name);

    /// <summary>A text of at most 65,535 bytes that can be translated. Translations are found by the record's ID and the column.</summary>
    public void Str16(ref string value, int keyId, int column, [CallerArgumentExpression(nameof(value))] string name = "") =>
        value = InLanguage(Text(value, isLong: true, null, name), keyId, column, name);

    /// <summary>
    /// Translates a text that stands before the record's ID in the file. Must be called after the ID has been read, because translations
    /// are found by the ID.
    /// </summary>
    public void InLanguage(ref string value, int keyId, int column, [CallerArgumentExpression(nameof(value))] string name = "") =>
        value = InLanguage(value, keyId, column, name);

    /// <summary>A text of at most 255 bytes, returned so that the caller can convert it to the type of the field.</summary>
    public string Str8(string name, string? refersTo = null) => Text(null, isLong: false, refersTo, name);

    /// <summary>A text of at most 65,535 bytes, returned so that the caller can convert it to the type of the field.</summary>
    public string Str16(string name) => Text(null, isLong: true, null, name);

    /// <summary>
    /// Tells the content tool that a column refers to a record of another table. Only needed if the key is a part of the column's value, or
    /// combined from several columns.
    /// </summary>
    /// <param name="name">Name of the column.</param>
    /// <param name="table">Table that must have this key.</param>
    /// <param name="key">The complete key.</param>
    public virtual void Refer(string name, string table, object key) { }

    /// <summary>
    /// Tells the content tool that a column refers to records of another table. Only needed if the column has several keys, or if its table
    /// depends on other columns. Numbers below 1 are not keys.
    /// </summary>
    public virtual void Refer(string name, string table, IEnumerable<int> keys) { }

    /// <summary>Three floating-point numbers in a single column.</summary>
    public void Vector(ref Vector3 value, [CallerArgumentExpression(nameof(value))] string name = "")
    {
        OpenList(name);
        NextItem();
        value = new(F32(value.X, name), F32(value.Y, name), F32(value.Z, name));
        CloseList();
    }

    /// <summary>Several values in a single column, as many as the array holds.</summary>
    public void Each<T>(T[] values, Part<T> part, [CallerArgumentExpression(nameof(values))] string name = "")
    {
        OpenList(name);
        for (var i = 0; i < values.Length; i++)
        {
            NextItem();
            part(this, ref values[i]);
        }
        CloseList();
    }

    /// <summary>Skips bytes that the game does not use.</summary>
    public abstract void Skip(int size);
    public abstract void SkipStr8();
    public abstract void SkipStr16();

    /// <summary>Reads or writes a whole number, and returns the new value of its field.</summary>
    /// <param name="value">Current value of the field.</param>
    /// <param name="type">Type of the field.</param>
    /// <param name="width">Width of the number in the file.</param>
    /// <param name="refersTo">Table that must have the number as a key.</param>
    /// <param name="name">Name of the column.</param>
    protected abstract long Whole(long value, Type type, WholeNumber width, string? refersTo, string name);
    protected abstract bool Bool(bool value, string name);
    protected abstract float F32(float value, string name);
    protected abstract string Text(string? value, bool isLong, string? refersTo, string name);

    protected virtual string InLanguage(string text, int keyId, int column, string name) => table.ReadLanguageString(keyId, column, text);

    protected virtual void OpenList(string name) { }
    protected virtual void NextItem() { }
    protected virtual void CloseList() { }

    void Whole<T>(ref T value, WholeNumber width, string? refersTo, string name) where T : unmanaged
    {
        if (Unsafe.SizeOf<T>() < (int)width)
            throw new InvalidOperationException($"{name} of {table.GetType().Name} is narrower than its {width} in the file.");
        var number = Whole(Widen(value), typeof(T), width, refersTo, name);
        value = Unsafe.As<long, T>(ref number);
    }

    static long Widen<T>(T value) where T : unmanaged => Unsafe.SizeOf<T>() switch
    {
        1 => Unsafe.As<T, byte>(ref value),
        2 => Unsafe.As<T, short>(ref value),
        4 => Unsafe.As<T, int>(ref value),
        _ => Unsafe.As<T, long>(ref value),
    };
}
