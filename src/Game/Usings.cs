// The rooms of the game see each other without ceremony; content, tests and the bench share this list.
global using Grimhold.Engine;
