// The namespaces of the engine and the toolbox, visible in every project above them.
global using Grimhold.Engine;
global using Grimhold.Foundation;
global using Corvane.Utility.Extensions;
global using Corvane.Utility.LogWrapper;
global using ExtensionsLibrary;
global using HelperSystems.Temporary;
global using MonoPool.source.Base;
global using PoolingSystem.source.Bases;
global using PoolingSystem.source.Interfaces;
global using TimerTools;
global using Util;
global using Util.Events;
global using Util.Extensions;
global using Util.Helpers;
global using Util.TimedElements;
global using Zentar.Utils;
global using Timer = Util.Helpers.Timer;
