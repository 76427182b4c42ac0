global using System.Numerics;
global using Engine;
global using Engine.Tests;
global using LocalServer;
global using Xunit;
