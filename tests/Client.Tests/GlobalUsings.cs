global using System.Numerics;
global using Config;
global using Engine;
global using Engine.Tests;
global using GELM;
global using Morvik.Util;
global using Xunit;
