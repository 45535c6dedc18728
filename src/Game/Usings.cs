// The namespaces of the core game, visible everywhere; content, tests and the bench share this list.
global using Grimhold;
global using Grimhold.Base;
global using Grimhold.Economy;
global using Grimhold.Gameplay;
global using Grimhold.Meta;
global using Grimhold.Persistence;
global using Grimhold.Progression;
global using Grimhold.Publisher;
global using Grimhold.Store;
global using Grimhold.Ui;

// Saved state and configuration.
global using Gameplay.Core.Data.General;
global using Gameplay.Core.Data.Health;
global using Gameplay.Core.Data.Rooms;
global using Gameplay.Core.Data.ShopUpgrades;
global using Gameplay.Core.Data.Weapons;
global using Gameplay.Core.Helpers.Data;
global using Gameplay.Loot.Save;
global using Gameplay.Roguelite.Data;
global using HelperSystems.DataSystem.CloudSave.Nakama;
global using HelperSystems.DataSystem.LocalSave.Containers;
global using HelperSystems.ZentarKitIntegration.RemoteConfiguration.Management;
global using Legacy.Ads;
global using ZentarKitIntegration.Load;

// Screens. The holder of the core scene's canvases is always written in full: UI.Legacy.UIManager.
global using Corvane.UIFramework;
global using UI.GenericPopup;
global using UI.Legacy;
global using UIManager = UI.Management.UIManager;

// Loot.
global using Gameplay.Core.Loot;
global using Legacy.Loot;
global using EventContext = System.Collections.Generic.Dictionary<string, object?>;

// The application frame.
global using DI;
global using Game;
global using Game.Util.MobileNotification.Interface;
global using HelperSystems;
global using HelperSystems.AddressableAssetLoading;
global using HelperSystems.FontSystem;
global using HelperSystems.HackyInjection;
global using HelperSystems.InitializationSystem;
global using HelperSystems.InitializationSystem.UI;
global using HelperSystems.SceneManagement;
global using LocalizationUtility;
global using Util.Addressable;
global using Zentar.Distribution;
global using Zentar.ZentarKitIntegration;
