global using System.Numerics;
global using Engine;
global using SDL;
global using static SDL.SDL3;
