using System.Runtime.CompilerServices;

/// <summary>The width of a whole number in a file.</summary>
public enum WholeNumber { U8 = 1, I16 = 2, I32 = 4, I64 = 8 }

/// <summary>Hands out the fields of a record one after the other. A field's column bears the name of its variable.</summary>
public abstract class RecordCodec(DataAbstract table)
{
    public delegate void Part<T>(RecordCodec c, ref T value);

    public DataAbstract Table => table;

    /// <summary>The layout of the file: fields that came later are there from some version on.</summary>
    protected virtual DataAbstract.HeaderInfo layout => table.headerInfo;

    public Version version => layout.version;
    public int buildVersion => layout.buildVersion;

    /// <summary>The last part of the version alone: some tables count by it.</summary>
    public int revision => layout.revision;

    /// <summary>Whether the record goes on.</summary>
    public abstract bool More { get; }

    /// <param name="value">Takes the number; it may be wider than the file's.</param>
    /// <param name="refersTo">The table in which a number above zero must be a key.</param>
    /// <param name="name">The column.</param>
    public void U8<T>(ref T value, string? refersTo = null, [CallerArgumentExpression(nameof(value))] string name = "")
        where T : unmanaged => Whole(ref value, WholeNumber.U8, refersTo, name);

    /// <inheritdoc cref="U8"/>
    public void I16<T>(ref T value, string? refersTo = null, [CallerArgumentExpression(nameof(value))] string name = "")
        where T : unmanaged => Whole(ref value, WholeNumber.I16, refersTo, name);

    /// <inheritdoc cref="U8"/>
    public void I32<T>(ref T value, string? refersTo = null, [CallerArgumentExpression(nameof(value))] string name = "")
        where T : unmanaged => Whole(ref value, WholeNumber.I32, refersTo, name);

    /// <inheritdoc cref="U8"/>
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

    /// <summary>A text that a language may override under the record's number and the column's.</summary>
    public void Str8(ref string value, int keyId, int column, [CallerArgumentExpression(nameof(value))] string name = "") =>
        value = InLanguage(Text(value, isLong: false, null, name), keyId, column, name);

    /// <inheritdoc cref="Str8(ref string, int, int, string)"/>
    public void Str16(ref string value, int keyId, int column, [CallerArgumentExpression(nameof(value))] string name = "") =>
        value = InLanguage(Text(value, isLong: true, null, name), keyId, column, name);

    /// <summary>For a text that stands before the record's number.</summary>
    public void InLanguage(ref string value, int keyId, int column, [CallerArgumentExpression(nameof(value))] string name = "") =>
        value = InLanguage(value, keyId, column, name);

    /// <summary>A text to be converted, for a field that is no text itself.</summary>
    public string Str8(string name, string? refersTo = null) => Text(null, isLong: false, refersTo, name);

    /// <inheritdoc cref="Str8(string, string?)"/>
    public string Str16(string name) => Text(null, isLong: true, null, name);

    /// <summary>For a key that is only a part of its column, or put together from several.</summary>
    /// <param name="name">The column.</param>
    /// <param name="table">The table that must have such a key.</param>
    /// <param name="key">The whole key.</param>
    public virtual void Refer(string name, string table, object key) { }

    /// <summary>For a column with several keys, or one whose table other columns decide. Numbers below 1 are none.</summary>
    public virtual void Refer(string name, string table, IEnumerable<int> keys) { }

    /// <summary>Three floats in one column.</summary>
    public void Vector(ref Vector3 value, [CallerArgumentExpression(nameof(value))] string name = "")
    {
        OpenList(name);
        NextItem();
        value = new(F32(value.X, name), F32(value.Y, name), F32(value.Z, name));
        CloseList();
    }

    /// <summary>As many items as the array holds, all in one column.</summary>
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

    /// <summary>Bytes that the game has no use for.</summary>
    public abstract void Skip(int size);
    public abstract void SkipStr8();
    public abstract void SkipStr16();

    /// <param name="value">The field's value so far.</param>
    /// <param name="type">The field's own type.</param>
    /// <param name="width">The width in the file.</param>
    /// <param name="refersTo">The table that must have such a key.</param>
    /// <param name="name">The column.</param>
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
