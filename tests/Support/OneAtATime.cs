// Scene services are static, so the tests of one project take turns.
[assembly: CollectionBehavior(CollectionBehavior.CollectionPerAssembly)]
