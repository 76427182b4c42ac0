using System.Text;

public partial class NetManager
{
    /// <summary>
    /// Encodes a file name as hexadecimal digits; files are stored under the encoded name. The lower digit of each character comes first,
    /// and a dash follows every two characters.
    /// </summary>
    public static string EncodeResourceName(string path)
    {
        var name = Path.GetFileName(path);
        var encoded = new StringBuilder();
        for (var i = 0; i < name.Length; i++)
        {
            if (i > 0 && i % 2 == 0)
                encoded.Append('-');
            encoded.Append($"{name[i] & 15:X}{name[i] >> 4:X}");
        }
        return encoded.ToString();
    }
}
