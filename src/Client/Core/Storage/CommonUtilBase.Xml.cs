using System.Text;
using System.Xml;
using System.Xml.Serialization;

public partial class CommonUtilBase
{
    public static T LoadFromXml<T>(string path) where T : new()
    {
        if (!File.Exists(path))
            return new T();
        try
        {
            return Deserialize<T>(path);
        }
        catch (Exception error)
        {
            Log.Warning("core", $"'{path}' cannot be read and counts as missing: {error.Message}");
            return new T();
        }
    }

    public static T LoadFromXmlBin<T>(byte[] bytes) where T : new()
    {
        try
        {
            return LoadFromXmlBinThrowsException<T>(bytes);
        }
        catch (Exception error)
        {
            Log.Warning("core", $"A received {typeof(T).Name} cannot be read: {error.Message}");
            return new T();
        }
    }

    public static T LoadFromXmlBinThrowsException<T>(byte[] bytes) => ReadXml<T>(new MemoryStream(bytes));

    /// <summary>
    /// Reads an object from a file that comes with the program. A damaged file is an error in the program, so it raises an exception.
    /// </summary>
    public static T LoadFromXmlResources<T>(string path) where T : new() =>
        ProgramFiles.Read(path) is { Length: > 0 } bytes ? LoadFromXmlBinThrowsException<T>(bytes) : new T();

    public static T Deserialize<T>(string filename)
    {
        using var file = File.OpenRead(filename);
        return ReadXml<T>(file);
    }

    public static void SaveToXml<T>(string path, T obj)
    {
        var unfinished = path + ".tmp";
        try
        {
            Seialize(unfinished, obj);
            File.Move(unfinished, path, true);
        }
        catch (Exception error)
        {
            Log.Error("core", $"'{path}' was not saved", error);
            TryDelete(unfinished);
        }
    }

    static void TryDelete(string path)
    {
        try
        {
            File.Delete(path);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning("core", $"'{path}' cannot be deleted: {error.Message}");
        }
    }

    public static void Seialize<T>(string filename, T data)
    {
        using var writer = new StreamWriter(filename, false, Encoding.UTF8);
        new XmlSerializer(typeof(T)).Serialize(writer, data);
    }

    public static byte[] SaveToXmlBin<T>(T obj)
    {
        var buffer = new MemoryStream();
        new XmlSerializer(typeof(T)).Serialize(buffer, obj);
        return buffer.ToArray();
    }

    public static T DeepCopyPassXml<T>(T value) => LoadFromXmlBinThrowsException<T>(SaveToXmlBin(value));

    // Document types are prohibited, so that an XML document cannot make the reader access files or addresses.
    static T ReadXml<T>(Stream stream)
    {
        using var reader = XmlReader.Create(stream, new XmlReaderSettings { DtdProcessing = DtdProcessing.Prohibit, XmlResolver = null });
        return XmlModel.Read<T>(reader);
    }
}
