using System.Collections.Concurrent;
using System.Diagnostics;
using System.Security.Cryptography;
using System.Text;

namespace ContentTool.Build;

/// <summary>
/// Bakes only the results that are out of date. Beside each is the hash of the texts and the code that made it, so that a change elsewhere
/// in the tool leaves it as it is.
/// </summary>
public sealed class BakeCache(StepContext context, string kind, string sources = "baking/")
{
    /// <summary>Time without a message after which the developer is told the progress.</summary>
    static readonly TimeSpan Patience = TimeSpan.FromSeconds(10);

    readonly byte[] _tool = HashOfTool(sources);

    /// <summary>Bakes the files that are not up to date, on all cores, and removes results that are no longer needed.</summary>
    public void Bake(IReadOnlyList<BakeJob> jobs)
    {
        var marks = context.OutputPath(Path.Combine(".baked", kind));
        Directory.CreateDirectory(marks);
        var wanted = jobs.Select(j => MarkOf(j.Output)).ToHashSet();
        foreach (var old in Directory.GetFiles(marks).Where(f => !wanted.Contains(Path.GetFileName(f))))
        {
            File.Delete(Path.Combine(context.Output, File.ReadLines(old).First()));
            File.Delete(old);
        }
        var faults = new List<TextFault>();
        var done = 0;
        var silence = Stopwatch.StartNew();
        // The longest jobs begin first, one at a time, so that no core is left with several of them at the end.
        var order = jobs.OrderByDescending(job => job.Inputs.Sum(input => new FileInfo(Path.Combine(context.Content, input)).Length));
        // The number of threads is limited, since waiting jobs would make the system start more of them, each with a job that fills memory.
        var most = new ParallelOptions { MaxDegreeOfParallelism = Environment.ProcessorCount };
        Parallel.ForEach(Partitioner.Create(order, EnumerablePartitionerOptions.NoBuffering), most, job =>
        {
            var found = Bake(job, marks);
            lock (faults)
            {
                faults.AddRange(found);
                done++;
                if (silence.Elapsed < Patience)
                    return;
                context.Tell($"{kind}: {done} of {jobs.Count}");
                silence.Restart();
            }
        });
        // Files that several others use are read several times, so their faults are reported only once.
        foreach (var (file, line, message) in faults.Select(f => (f.File, f.Line, f.Message)).Distinct().OrderBy(f => f.File, StringComparer.Ordinal).ThenBy(f => f.Line))
            context.Error(file, line, message);
    }

    List<TextFault> Bake(BakeJob job, string marks)
    {
        var output = context.OutputPath(job.Output);
        var mark = Path.Combine(marks, MarkOf(job.Output));
        var content = $"{job.Output}\n{Hash(job.Inputs)}";
        if (File.Exists(output) && File.Exists(mark) && File.ReadAllText(mark) == content)
            return [];
        File.Delete(mark);
        var found = new List<TextFault>();
        byte[] bytes = [];
        try
        {
            bytes = job.Bake(found.Add);
        }
        catch (Exception e)
        {
            // An unexpected error stops only this file; all others are baked.
            found.Add(new(job.Inputs.First(), 0, $"This cannot be baked: {e.Message}"));
        }
        if (found.Count == 0)
        {
            File.WriteAllBytes(output, bytes);
            File.WriteAllText(mark, content);
        }
        return found;
    }

    static string MarkOf(string output) => output.Replace('/', '+');

    string Hash(IEnumerable<string> inputs)
    {
        using var sha = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        sha.AppendData(_tool);
        foreach (var input in inputs.Order(StringComparer.Ordinal))
        {
            sha.AppendData(Encoding.UTF8.GetBytes(input + "\n"));
            sha.AppendData(File.ReadAllBytes(Path.Combine(context.Content, input)));
        }
        return Convert.ToHexStringLower(sha.GetHashAndReset());
    }

    /// <summary>Hash of the tool's own source code that decides the result. It is embedded in the tool.</summary>
    static byte[] HashOfTool(string sources)
    {
        using var sha = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        var assembly = typeof(BakeCache).Assembly;
        foreach (var name in assembly.GetManifestResourceNames().Where(n => n.StartsWith(sources, StringComparison.Ordinal)).Order(StringComparer.Ordinal))
        {
            using var source = assembly.GetManifestResourceStream(name)!;
            var bytes = new byte[source.Length];
            source.ReadExactly(bytes);
            sha.AppendData(bytes);
        }
        return sha.GetHashAndReset();
    }
}
