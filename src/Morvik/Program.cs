using Engine.Sdl;
using Silk.NET.OpenGL;

using var window = new SdlWindow("Morvik", 1280, 720, args.Contains("--offscreen"));
window.Gl.ClearColor(0.1f, 0.14f, 0.2f, 1);
window.Gl.Clear(ClearBufferMask.ColorBufferBit);
Console.WriteLine($"{window.Width}x{window.Height} {window.Gl.GetStringS(StringName.Renderer)} {window.Capture()[0]}");
window.Show();
