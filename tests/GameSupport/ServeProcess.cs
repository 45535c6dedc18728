/*
 * Runs the built server as a child process, learns its address from the first line that it prints,
 * and kills it on disposal.
 */
using System.Diagnostics;

namespace Grimhold.Tests;

/// <summary>The program behind <c>./serve</c>, on a free port of this machine.</summary>
public sealed class ServeProcess : IDisposable
{
    private readonly Process _process;

    public ServeProcess(string folder, params string[] options)
    {
        // Tests in X/Tests/debug start X/Serve/debug/Grimhold.Serve.dll; any folder name but
        // "debug" leads to the release build.
        var own = new DirectoryInfo(AppContext.BaseDirectory);
        var build = own.Name == "debug" ? "debug" : "release";
        var program = Path.Combine(own.Parent!.Parent!.FullName, "Serve", build, "Grimhold.Serve.dll");
        _process = Process.Start(
            new ProcessStartInfo("dotnet", [program, "--port", "0", "--folder", folder, .. options])
            {
                RedirectStandardOutput = true,
            })!;
        // Blocks until the server has printed a line, whose last word is the address. Null means
        // that its output ended first.
        Address = new Uri(_process.StandardOutput.ReadLine()?.Split(' ')[^1]
            ?? throw new InvalidOperationException("The server has not started."));
    }

    public Uri Address { get; }

    /// <summary>As <c>kill -9</c> does.</summary>
    public void Kill()
    {
        _process.Kill();
        _process.WaitForExit();
    }

    public void Dispose()
    {
        Kill();
        _process.Dispose();
    }
}
