// The rooms of the game see each other without ceremony; content, tests and the bench share this list.
global using Grimhold.Engine;
global using Grimhold.Economy;
global using Grimhold.Foundation;
global using Grimhold.Gameplay;
global using Grimhold.Progression;
global using Grimhold.Publisher;
