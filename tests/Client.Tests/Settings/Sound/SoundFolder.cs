/// <summary>Temporary folder with silent sound files, in the same structure as the content tool creates.</summary>
public sealed class SoundFolder : IDisposable
{
    /// <summary>
    /// Read before the constructor body redirects the program folder, so that Dispose can put the
    /// old path back.
    /// </summary>
    readonly string _before = ProgramFiles.Folder;
    readonly string _folder = Directory.CreateTempSubdirectory("sounds").FullName;

    public SoundFolder()
    {
        AssetBundleManager.instance = null;
        ProgramFiles.Folder = Path.Combine(_folder, "program");
        Directory.CreateDirectory(ProgramFiles.Folder);
        // Simulated game steps also drive the mixer, in the Draw phase.
        GameLoop.Add(Phase.Draw, AudioMixer.Update);
    }

    public void Record(string path, int seconds = 1)
    {
        const int rate = 100;
        var file = Path.Combine(_folder, "assets", path + ".wav");
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        using var writer = new BinaryWriter(File.Create(file));
        writer.Write("RIFF\0\0\0\0WAVEfmt "u8);
        // The writer stores little-endian 32-bit integers, so two neighbouring 16-bit header
        // fields are packed into one: 1 | 1 << 16 is PCM with one channel, and 2 | 16 << 16 is two
        // bytes per frame with 16 bits per sample.
        foreach (var value in (int[])[16, 1 | 1 << 16, rate, rate * 2, 2 | 16 << 16])
            writer.Write(value);
        writer.Write("data"u8);
        writer.Write(rate * 2 * seconds);
        writer.Write(new byte[rate * 2 * seconds]);
    }

    public void Dispose()
    {
        AudioMixer.Update();
        AssetBundleManager.instance = null;
        ProgramFiles.Folder = _before;
        Directory.Delete(_folder, true);
    }
}
