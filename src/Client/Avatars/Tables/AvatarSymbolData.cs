/*
 * Groups the abbreviations by symbol type: the key is the type and not a unique ID, so one key
 * covers several rows. GetStringArray sorts one such group by index, and the getters above it only
 * fix the type.
 */
using static AvatarSymbolElement;

/// <summary>Table of the abbreviations that names of character models contain, such as "m" for male.</summary>
public sealed class AvatarSymbolData : DataParseAllListAbstract<byte, AvatarSymbolElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadByte(), ReadElement, symbol => (byte)symbol.symbolType);

    public string[] GetSiteSymS() => GetStringArray(SymbolType.SiteSym);
    public string[] GetSexSymS() => GetStringArray(SymbolType.SexSym);
    public string[] GetJobSymS() => GetStringArray(SymbolType.JobSym);
    public string[] GetWepSymS() => GetStringArray(SymbolType.WepSym);

    /// <summary>
    /// Positions equal partsIdInSymbolType only if the indices run from 0 without gaps or
    /// duplicates: rows 0, 1 and 3 put the symbol of row 3 at position 2.
    /// </summary>
    public string[] GetStringArray(SymbolType type) =>
        [.. FindInternal((byte)type).OrderBy(symbol => symbol.partsIdInSymbolType).Select(symbol => symbol.partsSymbol)];
}

public sealed class AvatarSymbolElement : ITableRecord
{
    public enum SymbolType : byte { SiteSym, SexSym, SexLetter, JobSym, JobLetter, WepSym }

    public SymbolType symbolType;

    /// <summary>Index of the abbreviation among those of its type.</summary>
    public int partsIdInSymbolType;
    public string partsSymbol = "";

    public void Fields(RecordCodec c)
    {
        c.U8(ref symbolType);
        c.I32(ref partsIdInSymbolType);
        c.Str8(ref partsSymbol);
    }
}
